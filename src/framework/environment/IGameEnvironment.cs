/// <summary>
/// What is true of this run: groups of keys about device, build, player, scene and configuration, against which requirements such as
/// "payer&amp;!tablet" are tested.
/// </summary>
public interface IGameEnvironment
{
    /// <summary>The app's version, with the build's revision as fourth number where it has one.</summary>
    Version FullAppVersion();

    void RemoveChangeCallback(Action callback, params string[] environmentNames);

    /// <summary>Callbacks are told apart by identity, so keep the delegate to remove it.</summary>
    void AddChangeCallback(Action callback, params string[] environmentNames);

    /// <summary>Such callbacks run before the others, the newest first.</summary>
    void AddChangeCallbackReverseCallingOrder(Action callback, params string[] environmentNames);

    /// <summary>True once a group cannot change any more in this session.</summary>
    bool IsEnvironmentLocked(string name);

    /// <summary>A group by its exact name; an unknown one is made, empty.</summary>
    GameEnvironment.Environment GetEnvironment(string name);

    string UserKey { get; }

    string[] GetGroupKeys();

    bool CheckAreInEnvironment(string? separatedDescriptors, string environmentName);

    IBuildSettingsInfo? BuildSettings { get; }
}
