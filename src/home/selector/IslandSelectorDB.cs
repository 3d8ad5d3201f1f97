/// <summary>The worlds as the island selector shows them, in the order of its shortcuts, and the pictures of its stickers.</summary>
public class IslandSelectorDB : DataAsset
{
    public IslandSelectorWorldData?[] islandSelectorWorldData = [];
    public IslandSelectorStickerData?[] islandSelectorStickerData = [];

    public IslandSelectorWorldData? GetWorldDataByTrackId(int trackId) => Array.Find(islandSelectorWorldData, world => world?.trackId == trackId);

    public IslandSelectorStickerData? GetStickerDataByType(IslandSelectorStickerData.IslandSelectorStickerType type) =>
        Array.Find(islandSelectorStickerData, sticker => sticker?.stickerType == type);

    public class IslandSelectorWorldData
    {
        public IslandSelectorShortcutItemType shortcutType;

        /// <summary>A key of the texts, or a name.</summary>
        public string worldName = "";

        /// <summary>−1 for the end of the world.</summary>
        public int trackId;
        public Color worldColor = Color.white;
    }

    public class IslandSelectorStickerData
    {
        public IslandSelectorStickerType stickerType;
        public Sprite? stickerSprite;

        public enum IslandSelectorStickerType
        {
            ZUV = 0,
            TRIBUTE = 1,
            MOKU = 2,
            EVENT_QUEST = 3,
            WAYPOINT = 4,
            BINGO = 5,
            BINGOV2 = 6,
            WHACK_A_WIN = 7,
            MULTIPLIER = 8,
            POWER_STREAK = 9,
            CHAINED_EVENT = 10,
        }
    }
}
