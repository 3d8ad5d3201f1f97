using System.Globalization;

/// <summary>Reads "-name value", "-switch" and "+name=value" from the command line.</summary>
public class CommandLineParser
{
    private const string BuildNumber = "BuildNumber";
    private const string File = "file";

    private static string[]? commandLineArgs;

    public CommandLineParser() => ParseAndStoreCommandLineArgs(CommandLineArgs);

    public static string[] CommandLineArgs => commandLineArgs ??= Environment.GetCommandLineArgs();

    public Dictionary<string, string> Arguments { get; } = [];

    /// <summary>What follows a name on the command line.</summary>
    public static string? GetArg(string name)
    {
        var index = Array.IndexOf(CommandLineArgs, name);
        return index >= 0 && index + 1 < CommandLineArgs.Length ? CommandLineArgs[index + 1] : null;
    }

    public static bool HasArg(string name) => CommandLineArgs.Contains(name);

    public bool HasBuildNumber() => Arguments.ContainsKey(BuildNumber);

    public int GetBuildNumber() => int.Parse(Arguments[BuildNumber], CultureInfo.InvariantCulture);

    public bool HasFile() => Arguments.ContainsKey(File);

    public string GetFile() => Arguments[File];

    /// <summary>The same name twice is an error.</summary>
    public void ParseAndStoreCommandLineArgs(string[] args)
    {
        string? pending = null;
        foreach (var arg in args)
        {
            if (arg.StartsWith('-'))
            {
                Store("");
                pending = arg[1..];
                continue;
            }
            if (pending == null && arg.StartsWith('+') && arg[1..].Split('=') is [var name, var value, ..])
                Arguments.Add(name, value);
            Store(arg);
            pending = null;
        }
        Store("");

        void Store(string value)
        {
            if (pending != null)
                Arguments.Add(pending, value);
        }
    }
}
