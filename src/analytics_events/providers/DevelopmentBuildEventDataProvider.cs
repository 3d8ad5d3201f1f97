namespace LorvaneEvents;

/// <summary>From which sources a development build comes.</summary>
public interface IDevelopmentBuildEventDataProvider
{
    string? RestartSequenceNum { get; }

    string? SvnRevision { get; }

    string? SvnBranch { get; }
}

/// <summary>Players have no development builds.</summary>
public sealed class DevelopmentBuildEventDataProvider : IDevelopmentBuildEventDataProvider
{
    public string? RestartSequenceNum => null;

    public string? SvnRevision => null;

    public string? SvnBranch => null;
}
