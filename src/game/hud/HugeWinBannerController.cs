/*
 * Shows a banner through a chain of coroutines. Request waits for a free table, Play dresses and
 * opens the panel, and Slide moves the text and icon until the time is up. isCurrentlyPlaying and
 * currentPlayingPowerUpType are shared by all requests: Play sets them and Reset clears them. Each
 * coroutine that changes the look registers its clean-up before the first change. Callers
 * elsewhere can go through HugeWinBannerUIService, which copes with a missing banner and logs
 * exceptions.
 */
using System.Collections;
using static PowerUp;

/// <summary>The large banner across the table. One plays at a time, and none over the guide's advice; the next waits a moment, then it is dropped.</summary>
public class HugeWinBannerController : Component
{
    private const float StartDelay = 0.2f;
    /// <summary>
    /// Counted from the end of StartDelay, not from the moment of the request.
    /// </summary>
    private const float Patience = 1.5f;
    private const float SlideTime = 1;
    private const float SlideTarget = 500;
    /// <summary>
    /// Multiplied by the elapsed time, this gives the share of the remaining way that one frame
    /// covers.
    /// </summary>
    private const float SlideRate = 0.005f;
    /// <summary>
    /// Horizontal place of the text when no icon stands beside it.
    /// </summary>
    private const float TextWithoutIcon = -50;

    /// <summary>
    /// Positions in the icons array. A type that is not listed here has no icon, and its banner
    /// shows text alone.
    /// </summary>
    private static readonly Dictionary<PowerUpType, int> IconIndex = new()
    {
        [PowerUpType.MoreTime] = 2,
        [PowerUpType.MagicEye] = 3,
        [PowerUpType.SunShine] = 4,
        [PowerUpType.TouristMap] = 5,
        [PowerUpType.Hook] = 6,
        [PowerUpType.DynamiteDiffuser] = 7,
        [PowerUpType.WaveBreaker] = 8,
        [PowerUpType.ASongOfIceAndFire] = 9,
    };

    public GameObject? panel;
    public Animator? bannerAnimator;
    public RectTransform bannerTextRect = null!;
    public RectTransform bannerImageRect = null!;
    public Label? bannerText;

    [OptionalReference]
    public Image? powerUpIconImage;
    public Sprite?[] icons = [];
    public Image BannerOneSpriteObj = null!;
    public Image BannerTwoSpriteObj = null!;
    public Sprite? BannerDefaulSprite;

    [OptionalReference]
    public Sprite? BannerSpecialZuvSprite;

    [OptionalReference]
    public Material? SpecialBannerMat;

    private bool isCurrentlyPlaying;
    /// <summary>
    /// None while no banner plays; Request compares against it to drop a repeat of the running
    /// type.
    /// </summary>
    private PowerUpType currentPlayingPowerUpType;
    /// <summary>
    /// Resting places as laid out, read once in OnCreated. Slide puts them back, and the heights
    /// serve as the fixed vertical target while sliding.
    /// </summary>
    private Vector2 cachedBannerRectPos;
    private Vector2 cachedBannerImageRectPos;

    public static HugeWinBannerController? Inst => Sole<HugeWinBannerController>.Inst;

    /// <summary>
    /// Looks at the panel itself, whereas IsNewBannerCurrentlyPlaying reads the flag that Play
    /// sets.
    /// </summary>
    public static bool IsShowing => Inst.Exists() && Inst.panel.Exists() && Inst.panel.ActiveSelf;

    public bool IsNewBannerCurrentlyPlaying => isCurrentlyPlaying;

    public void ConfigureBannerAndPlayShowAnim(string text, PowerUpType type, string? sfx, bool setZuvDoubleRewardSprite) =>
        UpdateMgr.Inst.StartSequence(Request(text, type, sfx, setZuvDoubleRewardSprite));

    /// <summary>
    /// Gives null both for an unlisted type and for an index beyond the end of icons, so a short
    /// array costs the icon but throws nothing.
    /// </summary>
    public Sprite? GetIconForPowerUpType(PowerUpType type) =>
        IconIndex.TryGetValue(type, out var index) ? icons.ElementAtOrDefault(index) : null;

    protected override void OnCreated()
    {
        // An instance whose claim is refused leaves its positions and the canvas camera untouched.
        if (!Sole<HugeWinBannerController>.Claim(this))
            return;
        (cachedBannerRectPos, cachedBannerImageRectPos) = (bannerTextRect.AnchoredPosition, bannerImageRect.AnchoredPosition);
        GameObject.GetComponentInParent<Canvas>(true)?.Root.WorldCamera = Camera.Main;
    }

    private IEnumerator Request(string text, PowerUpType type, string? sfx, bool isSpecial)
    {
        if (!bannerText.Exists() || !panel.Exists() || !bannerAnimator.Exists())
            yield break;
        yield return StartDelay;
        // Drops a request for the type that is already on screen. None is exempt, since it is also
        // the idle value and stands for banners without a power-up.
        if (type != PowerUpType.None && type == currentPlayingPowerUpType)
            yield break;
        var asked = Clock.Time;
        // Asked anew each frame. A request that outlasts Patience ends without a trace; for
        // example, one that began waiting at 10.0 gives up on the first frame after 11.5.
        while (isCurrentlyPlaying || LorvaneFtueView.IsAdvising)
        {
            if (Clock.Time - asked > Patience)
                yield break;
            yield return null;
        }
        UpdateMgr.Inst.StartSequence(GameObject, Play(text, type, sfx, isSpecial));
    }

    private IEnumerator Play(string text, PowerUpType type, string? sfx, bool isSpecial)
    {
        // Registered before anything is changed, so that the flag, the panel and the sprites are
        // put back when this coroutine ends.
        yield return new RunAfterCurrentCoroutine(_ => Reset());
        (isCurrentlyPlaying, currentPlayingPowerUpType) = (true, type);
        if (isSpecial)
            Dress(BannerSpecialZuvSprite, SpecialBannerMat);
        panel!.SetActive(true);
        var icon = powerUpIconImage.Exists() ? GetIconForPowerUpType(type) : null;
        // A missing image component and a missing icon are treated alike: the text moves to the
        // place meant for text alone, at its usual height.
        if (icon.Exists())
        {
            powerUpIconImage!.Sprite = icon;
            powerUpIconImage.GameObject.SetActive(true);
        }
        else
            bannerTextRect.AnchoredPosition = new Vector2(TextWithoutIcon, cachedBannerRectPos.y);
        // With no text given the label keeps what it last showed.
        if (!string.IsNullOrEmpty(text))
            bannerText!.Text = text;
        if (sfx != null)
            Services.Of<IJukeboxWrapper>().PlaySFX(sfx);
        bannerAnimator!.Play("show", -1, 0);
        // Waiting for the slide keeps Play alive, and with it the panel and the flag that holds
        // other requests back.
        yield return Slide(icon.Exists());
    }

    private IEnumerator Slide(bool hasIcon)
    {
        // The clean-up may come after the component has been destroyed, when the rectangles must
        // no longer be touched.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            if (this.Exists())
                (bannerTextRect.AnchoredPosition, bannerImageRect.AnchoredPosition) = (cachedBannerRectPos, cachedBannerImageRectPos);
        });
        BatteryOptimizer.WakeUp(1);
        // Time starts at the first frame's share, and the end is tested after the wait, so the
        // last position is on screen for a frame before Play goes on.
        for (var time = Clock.Delta; ; time += Clock.Delta)
        {
            // Grows with time: at 0.5 seconds it is 0.0025, so text at -50 with 550 to go moves
            // about 1.4 units in that frame.
            var part = Math.Clamp(time * SlideRate, 0, 1);
            Approach(bannerTextRect, cachedBannerRectPos.y, part);
            if (hasIcon)
                Approach(bannerImageRect, cachedBannerImageRectPos.y, part);
            yield return null;
            if (time >= SlideTime)
                yield break;
        }

        // Starts from the present position, not the resting one, so the steps add up from frame to
        // frame.
        static void Approach(RectTransform moved, float height, float part) =>
            moved.AnchoredPosition = Vector2.Lerp(moved.AnchoredPosition, new Vector2(SlideTarget, height), part);
    }

    /// <summary>
    /// The two flags come first because they need no living object; the rest is skipped once the
    /// component is destroyed.
    /// </summary>
    private void Reset()
    {
        (currentPlayingPowerUpType, isCurrentlyPlaying) = (PowerUpType.None, false);
        if (!this.Exists())
            return;
        powerUpIconImage.OrNull()?.GameObject.SetActive(false);
        panel.OrNull()?.SetActive(false);
        Dress(BannerDefaulSprite, null);
    }

    private void Dress(Sprite? sprite, Material? material)
    {
        // The two images together form the banner's background and must match. A null material
        // brings back the default one.
        foreach (var half in (Image[])[BannerOneSpriteObj, BannerTwoSpriteObj])
            (half.Sprite, half.Material) = (sprite, material);
    }
}

/// <summary>
/// Lets game code ask for a banner without knowing whether one is in the scene.
/// </summary>
public interface IHugeWinBannerUIService
{
    void ConfigureBannerAndPlayShowAnim(string text, PowerUpType type, string sfx, bool setZuvDoubleRewardSprite);
}

public class HugeWinBannerUIService : IHugeWinBannerUIService
{
    public void ConfigureBannerAndPlayShowAnim(string text, PowerUpType type, string sfx, bool setZuvDoubleRewardSprite)
    {
        // Catches what the call itself throws, so a failing banner does not stop the game code
        // that asked for it. Without a banner the request is dropped silently.
        try
        {
            HugeWinBannerController.Inst.OrNull()?.ConfigureBannerAndPlayShowAnim(text, type, sfx, setZuvDoubleRewardSprite);
        }
        catch (Exception e)
        {
            HOKU.Error("", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }
}
