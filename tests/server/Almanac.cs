namespace Tests;

/// <summary>A clock that stands still until a test moves it.</summary>
internal sealed class Almanac : TimeProvider
{
    public DateTimeOffset Now { get; set; }

    public override DateTimeOffset GetUtcNow() => Now;
}
