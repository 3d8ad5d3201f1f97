namespace Brontal;

/// <summary>A service of the SDK that lives with the frames.</summary>
public interface IServiceBehaviour
{
    /// <summary>Smaller ones run first.</summary>
    int Priority { get; }

    /// <summary>Once, when the platform is enabled.</summary>
    void Start();

    void Update();

    void OnFocusChanged(bool hasFocus);

    void OnPauseChanged(bool paused);

    void OnQuitting();
}

public abstract class AbstractServiceBehaviour(IEngineFacade engineFacade) : IServiceBehaviour
{
    public abstract int Priority { get; }

    protected IEngineFacade EngineFacade => engineFacade;

    public virtual void Start()
    {
    }

    public virtual void Update()
    {
    }

    public virtual void OnFocusChanged(bool hasFocus)
    {
    }

    public virtual void OnPauseChanged(bool paused)
    {
    }

    public virtual void OnQuitting()
    {
    }
}
