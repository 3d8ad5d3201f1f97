public partial class IslandController
{
    public enum IslandControllerState
    {
        /// <summary>A tap is remembered, and answered later.</summary>
        SHOWING,
        ENTERING_GAME,

        /// <summary>The map waits for the player.</summary>
        IDLE,
        HIDE,
    }

    /// <summary>How to show the island.</summary>
    public class ShowConfig
    {
        /// <summary>The level that the marker stands on; −1 is the island's current one.</summary>
        public int levelNum = -1;
        public float delayForShowingMoku;
        public bool withZoomingAnimation;

        /// <summary>Without it, the buttons of the home screen come a little later.</summary>
        public bool needToShowBackButton = true;
        public bool checkUnlockBonusLevel = true;
        public bool alwaysShowMokuDropFromSky;
        public bool isShowFromLeavingClub;

        /// <summary>Levels whose own animation updates them.</summary>
        public int[]? notRefreshLevelNums;
        public int trackId = -1;
        public int islandId = -1;
        public bool enterLevel;
        public bool afterLevel;

        /// <summary>A suitcase or a boat opens over the map again, or one of its levels begins.</summary>
        public bool keepsTrack;
        public bool triggerIslandMapLoadDips = true;
        public bool fromPregameCloseButton;
    }
}
