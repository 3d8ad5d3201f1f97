/// <summary>A round wipe over the whole screen that runs by itself from the moment it is created.</summary>
[NotBuilt]
public partial class Iris : Component
{
    public enum IrisType
    {
        /// <summary>Opens the picture.</summary>
        TransitionIn,
        TransitionOut,
    }

    public IrisType type;
    public Color color = Color.black;
    public float softness = 1f / 512;
    public float duration = 1;
    public float waitBefore;
    public float waitAfter;
    public float waitBeforeVisible;
    public float waitBeforeFrames;
    public float waitAfterFrames;
    public bool destroyOnComplete = true;

    /// <summary>Holds the wipe back.</summary>
    public bool wait;

    [NotStored]
    public bool done;
}
