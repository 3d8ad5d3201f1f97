namespace Engine;

/// <summary>A scene on its way in or out. With activation held back, a load stops at a progress of 0.9 until it is allowed.</summary>
public sealed class SceneOperation : AsyncOperation
{
    private const float Ready = 0.9f;

    internal SceneOperation(string name, LoadMode mode, IReadOnlyList<GameObject> templates)
    {
        Name = name;
        Mode = mode;
        Templates = templates;
    }

    internal SceneOperation(Scene leaving)
    {
        Name = leaving.Name;
        Leaving = leaving;
        Templates = [];
    }

    public string Name { get; }

    public bool AllowActivation { get; set; } = true;

    public Scene? Scene { get; internal set; }

    internal LoadMode Mode { get; }

    internal Scene? Leaving { get; }

    internal IReadOnlyList<GameObject> Templates { get; }

    internal bool Advance()
    {
        Progress = Ready;
        return AllowActivation;
    }

    internal void Finish() => Complete();
}
