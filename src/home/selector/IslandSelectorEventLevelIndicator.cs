/*
 * Sets the icon that tells what a scavenger hunt collects. SetCollectionType is the entry: most
 * kinds of progress take a ready sprite from PictureOf, while COLLECT_SCAVENGER goes through
 * DownloadIcon, which fetches the picture of the active goal's target. Both ways end on
 * EventCollectIcon, and each sets the material to suit its picture. Where no picture can be had,
 * the icon keeps what it showed before.
 */
using static GoalSpecialEventData;

/// <summary>Shows what a scavenger hunt asks for.</summary>
public class IslandSelectorEventLevelIndicator : Component
{
    public Image? EventCollectIcon;

    [OptionalReference]
    public Material? ScavengerHuntV1Material;
    public Sprite? WinSprite;
    public Sprite? CoinsSprite;
    public Sprite? HeartSprite;
    public Sprite? DiamondSprite;
    public Sprite? ClubSprite;
    public Sprite? SpadeSprite;
    public Sprite? JackSprite;
    public Sprite? QueenSprite;
    public Sprite? KingSprite;
    public Sprite? AceSprite;

    [OptionalReference]
    public UrlToUIImage? UrlImage;

    /// <summary>
    /// An unlisted type, or one whose sprite is not assigned, gives null here and changes neither
    /// sprite nor material.
    /// </summary>
    public void SetCollectionType(ProgressType collectionType)
    {
        if (!EventCollectIcon.Exists())
            return;
        if (collectionType == ProgressType.COLLECT_SCAVENGER)
            DownloadIcon();
        else if (PictureOf(collectionType) is { } picture)
            (EventCollectIcon.Sprite, EventCollectIcon.Material) = (picture, ScavengerHuntV1Material);
    }

    /// <summary>
    /// Relies on SetCollectionType having checked EventCollectIcon.
    /// </summary>
    private void DownloadIcon()
    {
        if (!UrlImage.Exists() || GoalSyncNamespace.Inst.GetActiveScavengerHuntSpecialEventGoal() is not { } goal || !goal.HasScavengerHuntTarget())
            return;
        // The address has to be set first, since DownloadImage is called without one.
        UrlImage.url = Services.Of<IScavengerHuntV2ImageService>().GetIconUrl(goal.scavengerHuntTarget);
        UrlImage.DownloadImage();
        EventCollectIcon!.Material = null;
    }

    private Sprite? PictureOf(ProgressType type) => type switch
    {
        ProgressType.WIN_GAMES => WinSprite,
        ProgressType.COLLECT_HEARTS => HeartSprite,
        ProgressType.COLLECT_CLUBS => ClubSprite,
        ProgressType.COLLECT_DIAMONDS => DiamondSprite,
        ProgressType.COLLECT_SPADES => SpadeSprite,
        ProgressType.COLLECT_COINS => CoinsSprite,
        ProgressType.CLEAR_ACE => AceSprite,
        ProgressType.CLEAR_KING => KingSprite,
        ProgressType.CLEAR_QUEEN => QueenSprite,
        ProgressType.CLEAR_JACK => JackSprite,
        _ => null,
    };
}
