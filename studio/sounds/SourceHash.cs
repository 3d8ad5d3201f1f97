namespace Studio.Sounds;

/// <summary>Tells whether a rendered file still fits its text.</summary>
internal static class SourceHash
{
    /// <summary>Raise it when the renderer itself sounds different, so that everything is rendered anew.</summary>
    private const int Renderer = 1;

    public static string Of(IEnumerable<SourceLine> lines) =>
        Stamp.Hash($"{Renderer}\n{string.Join('\n', lines.Select(line => string.Join(' ', line.Words)))}");
}
