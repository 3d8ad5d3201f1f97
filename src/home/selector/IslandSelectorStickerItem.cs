/*
 * Turns sticker data into the picture shown on an island's entry. PopulateStickerData stores the
 * type and then picks one of three sources: the quest indicator for a scavenger hunt, a downloaded
 * icon where AddressOfIcon knows an address, or a sprite. The quest indicator and the plain image
 * take turns, so one is switched off when the other is on.
 */
using static IslandSelectorDB.IslandSelectorStickerData;

/// <summary>A small picture of something that waits on an island.</summary>
public class IslandSelectorStickerItem : Component
{
    public IslandSelectorStickerType stickerType;
    public Image? stickerImg;

    [OptionalReference]
    public IslandSelectorEventLevelIndicator? eventQuestIndicator;

    [OptionalReference]
    public UrlToUIImage? StickerUrlToUiImage;

    /// <summary>
    /// Null data leaves the sticker as it was.
    /// </summary>
    public void PopulateStickerData(IslandSelectorDB.IslandSelectorStickerData? stickerData)
    {
        if (stickerData == null)
            return;
        // Must be stored before AddressOfIcon is called, which reads the field.
        stickerType = stickerData.stickerType;
        var isQuest = stickerType == IslandSelectorStickerType.EVENT_QUEST;
        eventQuestIndicator.OrNull()?.GameObject.SetActive(isQuest);
        // Without an active goal the indicator is still shown, but keeps its former icon.
        if (isQuest && GoalSyncNamespace.Inst.GetActiveScavengerHuntSpecialEventGoal() is { } goal)
            eventQuestIndicator.OrNull()?.SetCollectionType(goal.progressType);
        // A null address falls back to a sprite: a ZUV sticker, for example, uses the one in its
        // data, while MULTIPLIER takes the event's shared picture.
        if (AddressOfIcon() is { } address)
            StickerUrlToUiImage.OrNull()?.DownloadImage(address);
        else
            stickerImg.OrNull()?.Sprite = stickerType == IslandSelectorStickerType.MULTIPLIER
                ? EventIndicatorPictures.SpriteOf(FeatureIndicatorType.MultiplierEvent)
                : stickerData.stickerSprite;
        // Hidden for a quest, whose picture comes from the indicator.
        stickerImg.OrNull()?.GameObject.SetActive(!isQuest);
    }

    private string? AddressOfIcon() => stickerType switch
    {
        IslandSelectorStickerType.BINGOV2 => EventIndicatorPictures.AddressOf(FeatureIndicatorType.BingoV2Level),
        IslandSelectorStickerType.WHACK_A_WIN => EventIndicatorPictures.AddressOf(FeatureIndicatorType.DozoduVezLevel),
        IslandSelectorStickerType.POWER_STREAK => EventIndicatorPictures.AddressOf(FeatureIndicatorType.PowerStreakLevel),
        IslandSelectorStickerType.CHAINED_EVENT => EventIndicatorPictures.AddressOf(FeatureIndicatorType.ChainedEvent),
        _ => null,
    };
}
