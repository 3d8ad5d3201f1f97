/// <summary>A star of the HUD, empty and earned. In club competitions it is a shovel.</summary>
public abstract class GoldStarViewBase : Component, IGoldStarViewBase
{
    public Image? goldStar;
    public Image? goldStarOn;

    [OptionalReference]
    public Sprite? goldStarAsShovelSprite;

    [OptionalReference]
    public Sprite? goldStarAsShovelSpriteOn;

    /// <summary>
    /// The star pictures to go back to after a shovel game. They stay null until
    /// SetDefaultGoldStarSprites has run, and going back then changes nothing.
    /// </summary>
    private Sprite? goldStarDefaultSprite;
    private Sprite? goldStarDefaultSpriteOn;

    public virtual void ChangeStarsToShovel() => SetSprites(goldStarAsShovelSprite, goldStarAsShovelSpriteOn);

    public virtual void EnsureGoldStarsAreStars() => SetSprites(goldStarDefaultSprite, goldStarDefaultSpriteOn);

    /// <summary>
    /// Must run while the images still show stars; after ChangeStarsToShovel it would remember the
    /// shovels as the default.
    /// </summary>
    protected void SetDefaultGoldStarSprites() =>
        (goldStarDefaultSprite, goldStarDefaultSpriteOn) = (goldStar.OrNull()?.Sprite, goldStarOn.OrNull()?.Sprite);

    protected void DrawWithMainCamera()
    {
        if (GameObject.GetComponentInParent<Canvas>(true) is { } canvas)
            (canvas.Root.WorldCamera, canvas.Root.PlaneDistance) = (Camera.Main, GoldStarsHUDView.PlaneDistance);
    }

    protected static void Play(Animator? animator, string state)
    {
        // Starting at time 0 plays the state from its beginning even if it is already running.
        if (animator.Exists())
            animator.Play(state, -1, 0);
    }

    protected static void PlaySound(string cue, float pitch = 1) => Services.Of<IJukeboxWrapper>().PlaySFX(cue, pitch);

    /// <summary>
    /// The two images are handled apart: where an image or its sprite is missing, that image keeps
    /// what it shows.
    /// </summary>
    private void SetSprites(Sprite? empty, Sprite? earned)
    {
        if (goldStar.Exists() && empty.Exists())
            goldStar.Sprite = empty;
        if (goldStarOn.Exists() && earned.Exists())
            goldStarOn.Sprite = earned;
    }
}
