/// <summary>Which of the backend's environments the game talks to.</summary>
public interface IEnvironmentSelector
{
    bool IsProduction { get; set; }

    Version? SpoofAppVersion { get; set; }

    bool IsUsingLocalServer { get; set; }

    bool IsInteractive { get; set; }

    string LocalURL { get; set; }

    void SaveCurrentSettings();
}
