/// <summary>The panel of a locked world, or of the expert levels.</summary>
public class IslandSelectorWorldItem : Component
{
    public int trackId;

    [OptionalReference]
    public IslandSelectorPlayButton? playButton;

    /// <summary>
    /// Null while the globals or their database are missing, or if the track is not found; callers
    /// treat that as not open.
    /// </summary>
    private PlayfieldTrack? Track => LorvaneGlobals.Inst.OrNull()?.playfieldDataDB?.GetTrack(trackId);

    /// <summary>
    /// The expert track is tested first, as it has its own way in. For a map track the purchase
    /// dialog opens only if it is locked and not the main one; otherwise the tap does nothing but
    /// send the event, which goes out in every case.
    /// </summary>
    public void OnButtonClick()
    {
        if (trackId == PlayfieldDataDB.EXPERT_TRACK_ID)
            OpenExpertLevels();
        else if (!PlayfieldDataDB.IsNormalMapTrack(trackId))
            HOKU.Error("IslandSelectorWorldItem does not support trackId = [info1]", HOKU.Topic.PLAYER_PROGRESSION, trackId.ToString());
        else if (trackId != PlayfieldDataDB.MAIN_TRACK_ID && !PlayfieldDataDB.IsTrackUnlocked(trackId))
            LorvaneWorldPurchaseAnnouncementButtonController.GoToWorldPurchaseDialog(trackId);
        UIAnalyticHelper.SendLegacyUIEvent("island_selector", "worldUnlock_clicked", trackId.ToString());
    }

    protected override void OnEnabled()
    {
        Transform.LocalScale = Vector3.one;
        // A track that cannot be found compares as not true and shows the locked look.
        playButton.OrNull()?.Show(Track?.IsUnlocked() == true);
    }

    /// <summary>
    /// Locked levels only explain themselves and leave the selector open. Open ones ask for the
    /// bonus case screen, then close the selector and report the play.
    /// </summary>
    private void OpenExpertLevels()
    {
        if (Track is not { } track)
            return;
        if (!track.IsUnlocked())
        {
            track.ShowLockedMessage();
            return;
        }
        NewBonusCaseController.LoadAndCall(static cases => cases.OrNull()?.TryShow(
            new BonusCaseShowConfig { trackId = PlayfieldDataDB.EXPERT_TRACK_ID, enableBackButton = true, enablePageButtons = true }), false, false);
        IslandSelectorController.Inst.OrNull()?.OnCloseButtonClicked();
        UIAnalyticHelper.SendLegacyUIEvent("world_selector", "play", "EXPERT");
    }
}
