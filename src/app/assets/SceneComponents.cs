// Small components that scenes are put together from.

/// <summary>Survives scene loads.</summary>
public sealed class DontUnload : Component
{
    protected override void OnFirstStep() => SceneManager.KeepAcrossLoads(GameObject);
}

/// <summary>Holds references, so that what they name is there when the scene is.</summary>
public sealed class DummyReferences : Component
{
    public EngineObject?[] references = [];
}

/// <summary>Visible to authors, gone when the game runs.</summary>
public sealed class DeactivateObject : Component
{
    public enum DeactivateMethod
    {
        DeactivateOnAwake = 0,
        DeactivatedOnBuild = 1,
    }

    public DeactivateMethod Method;

    protected override void OnCreated()
    {
        if (Method == DeactivateMethod.DeactivateOnAwake)
            GameObject.SetActive(false);
    }
}

public sealed class UpdateCanvasSortingLayer : Component
{
    public string LayerName = "";
    public bool OverrideSorting;

    protected override void OnCreated()
    {
        if (GetComponent<Canvas>() is not { } canvas)
            return;
        if (OverrideSorting)
            canvas.OverrideSorting = true;
        canvas.SortingLayer = LayerName;
    }
}

public sealed class DestroyAfterTime : Component
{
    /// <summary>In seconds of the game's time.</summary>
    public float time = 1;

    protected override void OnFirstStep() => Destroy(GameObject, time);
}

public sealed class CutsceneHelper : Dispatcher
{
    public void CutsceneCamLookUp(Dispatcher? sender)
    {
        if (Lorvane.Inst.Exists())
            Lorvane.Inst.CutsceneCamLookUp(sender);
    }

    public void CutsceneCamLookDown(Dispatcher? sender)
    {
        if (Lorvane.Inst.Exists())
            Lorvane.Inst.CutsceneCamLookDown(sender);
    }
}
