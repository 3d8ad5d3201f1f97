namespace Jorn.V1_1;

/// <summary>The tabs of the debug menu.</summary>
public enum Tab
{
    Player,
    Events,
    Messages,
}

public interface IDebugMenu
{
    /// <summary>Called in every frame in which the page shows; see <see cref="DebugGui"/>.</summary>
    void DrawGUI();
}

/// <summary>What a menu offers its pages.</summary>
public interface IParentDebugMenuDataProvider
{
    GameObject GetSceneObject();

    Rect GetWindowRect();

    bool In(Tab tab);
}

/// <summary>One page of the debug menu. It keeps what was typed for as long as the menu keeps the page.</summary>
public abstract class AbstractChildDebugMenu : IDebugMenu
{
    protected IParentDebugMenuDataProvider? parentInformation;

    public abstract void DrawGUI();

    public virtual void Enabled()
    {
    }

    public virtual void Disabled()
    {
    }

    /// <summary>Names the services that the page uses if they are there.</summary>
    public virtual void RegisterWeakDependencies(WeakDependencySet services)
    {
    }

    public void SetParentInfoProvider(IParentDebugMenuDataProvider provider) => parentInformation = provider;

    public bool In(Tab tab) => parentInformation!.In(tab);
}
