/// <summary>What lies in one place of the album: a portrait, or the gift of a full page.</summary>
public abstract class CollectionItem : Component
{
    public abstract string? ImageId { get; }

    public abstract string Title { get; }

    public abstract string Description { get; }

    public abstract string Status { get; }

    public abstract float PercentComplete { get; }

    public abstract bool IsComplete { get; }

    public abstract Sprite? Sprite { get; }

    public abstract void SetSelected(bool isSelected);

    /// <summary>What is new shakes.</summary>
    public virtual void SetAnimStatus()
    {
    }

    public virtual void MarkAsViewedOnPage()
    {
    }

    public virtual bool ShouldShowProgressBar() => false;
}
