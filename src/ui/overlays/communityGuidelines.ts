interface Chapter {
  heading?: string;
  paragraphs: readonly string[];
}

export const communityGuidelines: readonly Chapter[] = [
  {
    paragraphs: [
      'Zorvani brings people together around games, with old friends and with new ones.',
      'These guidelines say what is and what is not allowed. Report a message that breaks them. We may warn the sender, remove the message or close the account.',
      'Most people use Zorvani responsibly. The rules only make clear what we expect.',
    ],
  },
  {
    heading: 'Here are some rules for interacting with others:',
    paragraphs: [
      '* Treat others with respect. Do not harass anyone, and do not encourage others to.',
      '* Severe or repeated negative comments count as harassment.',
      '* No chat rooms around hate speech, and no attacks on a person or community for attributes such as race, ethnicity, national origin, sex, gender, sexual orientation, religion or disability.',
      '* Do not threaten violence, and do not share private information of others.',
      '* Do not evade blocks or bans, and do not send unwanted rival requests or messages again and again.',
      '* Do not hide who you are to reach someone who has blocked you.',
      '* Do not spread viruses or malware, and no phishing, hacking or denial-of-service attacks.',
    ],
  },
  {
    heading: 'Here are some rules for content on Lobby and chatrooms:',
    paragraphs: [
      '* No sexual content that involves minors in any way.',
      '* We report illegal content to the authorities.',
      '* No sexual content of other people without their consent.',
      '* Nothing that promotes suicide, self-harm or eating disorders.',
      '* No gore, no cruelty to animals and no violent extremism.',
      '* Do not sell prohibited or dangerous goods.',
      '* No hacking, cracked or pirated software, stolen accounts, cheats or other illegal behaviour. Do not sell accounts or chat rooms.',
      '* Do not run self-bots or user-bots.',
      '* Share nothing that violates the intellectual property of others.',
      '* No spam, and no false, repeated or coordinated reports. To report a violation, write to the support of Zorvani.',
    ],
  },
];
