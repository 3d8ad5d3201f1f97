/// <summary>Finds the command of the version control.</summary>
public static class SVNCommandLine
{
    private const string Command = "svn";

    public static string Get()
    {
        try
        {
            return $"/usr/local/bin:{Environment.GetEnvironmentVariable("PATH")}".Split(';', ':')
                .Select(static folder => Path.Combine(folder, Command)).FirstOrDefault(File.Exists) ?? Command;
        }
        catch (Exception)
        {
            return Command;
        }
    }
}
