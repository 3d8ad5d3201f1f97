/// <summary>The clouds over the parts of an island that are still closed, and the sign at their edge.</summary>
public partial class IslandSectorController : Component
{
    public int trackID;
    public int islandID;
    public Animator? cloudAnimator;

    /// <summary>Moves on to the edge of what is open.</summary>
    public GameObject? flagSign;
    public IslandSector?[] islandSectors = [];

    public Sprite? dialogImgSprite;
    public string dialogTitle = "";
    public string dialogMsg = "";
    public float dialogImgScale = 1;
    public float dialogImgDeltaY;

    public void Refresh()
    {
        if (IslandSectorCfgDB.Inst?.GetCfg(trackID, islandID) is not { islandSectors.Length: > 0 } cfg)
            return;
        foreach (var sector in islandSectors)
        {
            if (sector == null || cfg.OpenSectorId < sector.sectorId)
                continue;
            sector.locked = false;
            SetActive(sector.objsToDisable, false);
            SetActive(sector.objsToEnable, true);
            if (cfg.OpenSectorId == sector.sectorId)
                ShowEdge(sector);
        }
        DisableLastFlagSignNodeIfNextIslandIsAvailable();
    }

    public void DisableLastFlagSignNodeIfNextIslandIsAvailable()
    {
        if (IslandManager.Inst.OrNull()?.TryGetIslandInfo(trackID, islandID + 1) is { IsUnlocked: true, comingSoon: false }
            && islandSectors.LastOrDefault()?.flagSignLocator is { } locator && locator.Exists())
            locator.GameObject.SetActive(false);
    }

    public void ShowFlagSignDialog()
    {
        var text = Services.Of<ILocalizationSystem>();
        Services.Of<IGenericDialogManager>().Alert(text.TranslateIfContains(dialogTitle), text.TranslateIfContains(dialogMsg),
            text.TranslateIfContains("ok"), type: DialogType.DIALOG, sprite_: dialogImgSprite, scaleFactor_: dialogImgScale,
            posYDelta_: dialogImgDeltaY);
    }

    private void ShowEdge(IslandSector sector)
    {
        // Clouds part once. Who has been below them finds them gone.
        var before = islandSectors.LastOrDefault(other => other?.sectorId < sector.sectorId)?.lastAvailableLevelId;
        var hasBeenThere = before != null && PlayfieldDataDB.StatusOf(trackID, before.Value + 1) is { unlockedAnimationPlayed: true };
        AnimatorHelper.PlayAnimation(cloudAnimator, sector.animationToPlay, normalizedTime: hasBeenThere ? 1 : float.NegativeInfinity);
        if (!flagSign.Exists())
            return;
        if (sector.flagSignLocator.Exists())
        {
            flagSign.Transform.SetParent(sector.flagSignLocator, false);
            (flagSign.Transform.LocalPosition, flagSign.Transform.LocalScale) = (Vector3.zero, Vector3.one);
            flagSign.Transform.LocalRotation = Quaternion.identity;
        }
        flagSign.SetActive(sector.flagSignLocator.Exists());
    }

    private static void SetActive(GameObject?[] parts, bool active)
    {
        foreach (var part in parts)
            if (part.Exists())
                part.SetActive(active);
    }

    [Serializable]
    public class IslandSector
    {
        public int sectorId = 2;
        public int lastAvailableLevelId = 30;
        public bool locked = true;

        /// <summary>Of the clouds, while this sector is the last one that is open.</summary>
        public string animationToPlay = "";
        public RectTransform? flagSignLocator;
        public GameObject?[] objsToDisable = [];
        public GameObject?[] objsToEnable = [];
    }
}
