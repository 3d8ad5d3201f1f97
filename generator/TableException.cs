using System;

namespace Generator;

internal sealed class TableException(int line, string message) : Exception(message)
{
    /// <summary>Counted from zero.</summary>
    public int Line { get; } = line;
}
