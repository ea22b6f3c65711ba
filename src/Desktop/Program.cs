using GreyBastion.Desktop;

GameSetup.Install();
return CommandLine.Run(args);
