namespace Engine;

/// <summary>Authored content is wrong; the message begins with the file and the line.</summary>
public sealed class ContentException(string file, int line, string problem, Exception? cause = null)
    : Exception($"{file}:{line}: {problem}", cause)
{
    public string File { get; } = file;

    public int Line { get; } = line;
}
