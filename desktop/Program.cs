using Desktop;
using Engine;

try
{
    var options = Options.Parse(args);
    if (options.WantsHelp)
    {
        Console.WriteLine(Options.Help);
        return 0;
    }
    DataFolder.Open(options.DataFolder);
    Game.Run(options);
    return 0;
}
catch (Exception e) when (e is ComplaintException or ContentException or FileNotFoundException or DirectoryNotFoundException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
