using GreyBastion.Desktop;

return args switch
{
    ["studio", .. var order] => Studio.Run(order),
    _ => Player.Run(args),
};
