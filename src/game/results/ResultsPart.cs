using System.Collections;

/// <summary>
/// What a feature adds to the results: a component on the screen's template, with a file and fields of its own. The screen calls all of them in their
/// order there, and knows none by name.
/// </summary>
public abstract class ResultsPart : Component
{
    protected LorvaneResults Results => GetComponentInParent<LorvaneResults>(true)!;

    public virtual void Open()
    {
    }

    /// <summary>The other stars wait for it.</summary>
    public virtual IEnumerator? AfterFirstStar() => null;

    /// <param name="coins">The total as it is shown now.</param>
    public virtual void Count(long coins)
    {
    }

    /// <summary>The buttons wait for it.</summary>
    public virtual IEnumerator? AfterStars() => null;

    /// <summary>All is counted, and the guide speaks.</summary>
    public virtual void Finish()
    {
    }

    public virtual void Hide()
    {
    }

    /// <summary>Nobody sees the screen any more.</summary>
    public virtual void Reset()
    {
    }
}
