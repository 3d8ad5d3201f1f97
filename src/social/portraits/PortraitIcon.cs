using System.Collections;

/// <summary>A player's picture with its frame, and the signs that he wears on it.</summary>
public class PortraitIcon : Component
{
    private static readonly Color Inactive = new(0.5f, 0.5f, 0.5f);

    public Image? normalFrame;
    public Image? goldFrame;
    public Image? portraitImage;

    [OptionalReference]
    public GameObject? shineEffects;

    [OptionalReference]
    public GameObject? crownGO;

    [OptionalReference]
    public Animator? anim;

    [OptionalReference]
    public PortraitUrlToUIImage? imageDownloader;

    [OptionalReference]
    public Animator? seaStarAnimator;

    [OptionalReference]
    public GameObject? seaStarGrp;
    public string SeaStarShowStateName = "Show";
    public string SeaStarEnabledStateName = "Idle";
    public string SeaStarDisabledStateName = "Exit";

    [OptionalReference]
    public GameObject? masterStroke;

    [OptionalReference]
    public GameObject? normalStroke;

    private bool shouldAnimate;
    private string imageId = "";

    public Sprite? Sprite
    {
        get => portraitImage.OrNull()?.Sprite;
        set => portraitImage.OrNull()?.Sprite = value;
    }

    public Material? Material
    {
        get => portraitImage.OrNull()?.Material;
        set => portraitImage.OrNull()?.Material = value;
    }

    public string ImageId => imageId;

    public bool IsSeaStarAnimatorReady => seaStarAnimator is { GameObject.ActiveInHierarchy: true };

    private static PortraitCollectionData? Data => PortraitCollectionData.Inst.OrNull();

    private bool IsGold => imageId.Contains(PortraitCollectionData.GoldPortaitSuffix, StringComparison.Ordinal);

    public void Initialize(string? picId, Sprite? sprite, bool isAnimated, bool isRaycast, bool addStroke)
    {
        (shouldAnimate, imageId, Sprite) = (isAnimated, picId ?? "", sprite);
        portraitImage.OrNull()?.RaycastTarget = isRaycast;
        ShowFrame(Data?.HasSprite(sprite) == true ? Data.frameSprite : Data?.framePhotoSprite, IsGold, addStroke);
        EnableCrown(false);
    }

    public void EnableCrown(bool enable) => crownGO.OrNull()?.SetActive(enable);

    public void SetActive(bool isActive)
    {
        SetColor(isActive ? Color.white : Inactive);
        shineEffects.OrNull()?.SetActive(isActive && IsGold);
    }

    public void SetColor(Color c)
    {
        foreach (var part in new[] { portraitImage, normalFrame, goldFrame }) part.OrNull()?.Color = c;
    }

    public void PlayAnimation(string animState) => anim.OrNull()?.Play(animState);

    public void DownloadImage(string url)
    {
        imageDownloader.OrNull()?.DownloadImage(url);
        normalFrame.OrNull()?.Sprite = Data?.framePhotoSprite;
    }

    public CoroutineHandle PlaySeaStarShow() => PlaySeaStarAnimation(SeaStarShowStateName, true);

    public CoroutineHandle PlaySeaStarAnimation(string animState, bool waitForAnimationFinish) =>
        UpdateMgr.Inst.StartSequence(GameObject, PlaySeaStar(animState, waitForAnimationFinish));

    public void SetSeaStarActive(bool value)
    {
        if (seaStarAnimator.Exists())
            PlaySeaStarAnimation(value ? SeaStarEnabledStateName : SeaStarDisabledStateName, false);
    }

    public void Clear()
    {
        Sprite = Data?.DefaultSprite;
        imageDownloader.OrNull()?.url = "";
        ShowFrame(Data?.frameSprite, false, false);
    }

    protected override void OnEnabled()
    {
        if (!shouldAnimate)
            PlayAnimation("userPortrait_idle");
    }

    private void ShowFrame(Sprite? frame, bool isGold, bool addStroke)
    {
        if (frame != null)
            normalFrame.OrNull()?.Sprite = frame;
        Material = isGold ? Data?.goldenMaterial : Data?.defaultMaterial;
        normalFrame.OrNull()?.GameObject.SetActive(!isGold);
        goldFrame.OrNull()?.GameObject.SetActive(isGold);
        normalStroke.OrNull()?.SetActive(!isGold && addStroke);
        masterStroke.OrNull()?.SetActive(isGold && addStroke);
        shineEffects.OrNull()?.SetActive(isGold);
    }

    private IEnumerator PlaySeaStar(string animState, bool waitForFinish)
    {
        if (!IsSeaStarAnimatorReady)
            yield break;
        seaStarAnimator!.Play(animState);
        while (waitForFinish && IsSeaStarAnimatorReady && AnimatorHelper.IsAnimationStatePlaying(seaStarAnimator, animState))
            yield return null;
    }
}
