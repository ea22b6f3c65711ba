/*
 * Sets up console and game, then returns the command's exit code.
 */
using GreyBastion.Desktop;
using GreyBastion.Engine;

WindowsConsole.Attach();
GameSetup.Install();
return CommandLine.Run(args);
