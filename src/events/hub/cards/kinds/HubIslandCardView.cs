using System.Globalization;

/// <summary>The island that comes next.</summary>
public class HubIslandCardView : HubWayOnCardView
{
    private const int MainMap = -1;

    [OptionalReference]
    public Label? LevelLabel;

    [OptionalReference]
    public Image? background;

    [OptionalReference]
    public Sprite? bgDefault;

    [OptionalReference]
    public Sprite? bgComingSoon;
    public EndOfWorldThemeGroup[] endOfWorldThemeGrps = [];

    [OptionalReference]
    public GameObject? nextLevelPosterGroup;

    [OptionalReference]
    public Image? nextLevelPoster;

    // For levels that lie on no island.
    [OptionalReference]
    public Sprite? posterExpertLevels;

    [OptionalReference]
    public Sprite? posterVexoLevels;

    [OptionalReference]
    public Sprite? posterBashLevels;

    public void SetTrackAndLevel(int trackId, int level, int endOfWorldLevelIndex)
    {
        SetNextLevelImages(trackId, level, endOfWorldLevelIndex);
        LevelLabel.OrNull()?.Text = Services.Of<ISolitaireLevelName>().GetName(trackId, level, endOfWorldLevelIndex);
    }

    public void SetNextLevelImages(int trackId, int level, int endOfWorldLevelIndex)
    {
        if (endOfWorldLevelIndex == MainMap)
        {
            ShowBackground(bgDefault);
            ShowPoster(trackId switch
            {
                PlayfieldDataDB.ZUV_TRACK_ID => posterBashLevels,
                PlayfieldDataDB.MOKU_TRACK_ID => posterVexoLevels,
                PlayfieldDataDB.EXPERT_TRACK_ID => posterExpertLevels,
                _ => FindPoster(trackId, level),
            });
            return;
        }
        var theme = Services.Of<IEndOfWorldManager>().GetCurrentSeason(true)?.Theme;
        ShowBackground(string.IsNullOrEmpty(theme) ? null : Array.Find(endOfWorldThemeGrps, group => group.themeId == theme)?.themeSprite);
        ShowPoster(null);
    }

    public void SetOutOfLevels()
    {
        ShowBackground(bgComingSoon);
        ShowPoster(null);
    }

    private static Sprite? FindPoster(int trackId, int level)
    {
        var island = IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(trackId, level, true);
        if (island?.islandSprite is { } picture)
            return picture;
        HOKU.Error($"{(island == null ? "islandInfo" : "islandSprite")} is null for trackId and level, not showing an image", HOKU.Topic.EVENT_HUB,
            trackId.ToString(CultureInfo.InvariantCulture), level.ToString(CultureInfo.InvariantCulture));
        return null;
    }

    private void ShowBackground(Sprite? sprite)
    {
        if (sprite.Exists())
            background.OrNull()?.Sprite = sprite;
    }

    private void ShowPoster(Sprite? sprite)
    {
        nextLevelPosterGroup.OrNull()?.SetActive(sprite.Exists());
        if (sprite.Exists())
            nextLevelPoster.OrNull()?.Sprite = sprite;
    }

    public class EndOfWorldThemeGroup
    {
        public string themeId = "";
        public Sprite? themeSprite;
    }
}
