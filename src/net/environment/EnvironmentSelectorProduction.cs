/// <summary>Talks to production and lets nobody change that.</summary>
public sealed class EnvironmentSelectorProduction : IEnvironmentSelector
{
    public bool IsProduction
    {
        get => true;
        set { }
    }

    public bool IsForceProd
    {
        get => true;
        set { }
    }

    public Version? SpoofAppVersion
    {
        get => null;
        set { }
    }

    public bool IsUsingLocalServer
    {
        get => false;
        set { }
    }

    public bool IsInteractive
    {
        get => false;
        set { }
    }

    public string LocalURL
    {
        get => "";
        set { }
    }

    public void SaveCurrentSettings()
    {
    }
}
