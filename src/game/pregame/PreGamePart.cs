/// <summary>
/// What a feature adds to the screen before a level: a component on the screen's template, with a file and fields of its own. The screen calls all of
/// them in their order there, and knows none by name.
/// </summary>
public abstract class PreGamePart : Component
{
    protected LorvanePreGame Screen => GetComponentInParent<LorvanePreGame>(true)!;

    /// <summary>The kind of game is known, the level isn't yet.</summary>
    public virtual void Open()
    {
    }

    /// <summary>The level is known, or something about it has changed.</summary>
    public virtual void Refresh()
    {
    }

    /// <summary>The screen stands and takes clicks.</summary>
    public virtual void Ready()
    {
    }

    /// <summary>The game begins, or the player goes back.</summary>
    public virtual void Leave()
    {
    }
}
