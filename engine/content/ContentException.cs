namespace Engine;

/// <summary>Authored content is wrong; the message begins with the file and the line. Line 0 means the file as a whole.</summary>
public sealed class ContentException(string file, int line, string problem, Exception? cause = null)
    : Exception($"{Short(file)}{(line > 0 ? $":{line}" : "")}: {problem}", cause)
{
    public string File { get; } = file;

    public int Line { get; } = line;

    private static string Short(string file)
    {
        var relative = Path.GetRelativePath(Environment.CurrentDirectory, file);
        return relative.StartsWith("..", StringComparison.Ordinal) ? file : relative;
    }
}
