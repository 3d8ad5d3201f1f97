/// <summary>The scenes around the login.</summary>
public interface IHubLevelDescriptorService
{
    string? sceneAfterLogin { get; }

    string? sceneAfterReturningFromGame { get; }
}

public sealed class LorvaneHubLevelDescriptorService : IHubLevelDescriptorService
{
    public string sceneAfterLogin => "lorvane";

    public string sceneAfterReturningFromGame => "login";
}
