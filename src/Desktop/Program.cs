using GreyBastion.Desktop;

GameSetup.Install();
return args switch
{
    ["studio", .. var order] => Studio.Run(order),
    ["bench", .. var order] => Bench.Run(order),
    _ => PlayCommand.Run(args),
};
