using static LorvaneFtueCfgDB;

/// <summary>
/// The first form of the clubs' home explains itself in few words: what the clubhouse is for, then the perks, and once that these end. A tap on what
/// is lit opens it.
/// </summary>
public partial class ClubFtueManager
{
    private const string CLUB_HOUSE = "CLUB_HOUSE";
    private const string FTUE_ENTRY = "ENTRY";
    private const string FTUE_PERK_EXPIRATION = "PERK_EXPIRATION";
    private const string FTUE_ANALYTICS_LOCATION = "club_island";

    private bool IsOriginal => _clubsCfg.ClubsFtueVersion == ClubsFtueVersion.V1;

    public void TryShowClubHouseFtueIfShould()
    {
        if (IsOriginal)
            _ftueCtrl.FinishCategory(CLUB_HOUSE);
    }

    private static void AllowPopups() => ClubsOperationManager.Inst.SetOverlaysAndPopupsAllowed(true);

    private bool TryShowOriginalFtue(bool wasAway)
    {
        if (ClubsCfg.Inst is { useClubFTUEV2: true })
            return TryPoint(wasAway);
        var lesson = _ftueCtrl.CheckShow(CLUB_HOUSE) ?? _ftueCtrl.CheckShow(FTUE_ENTRY)
            ?? (ClubPerksCfgManager.Inst.CurrentEvent == null ? null : _ftueCtrl.CheckShow(FTUE_PERK_EXPIRATION));
        if (lesson == null)
            return false;
        ClubsOperationManager.Inst.SetOverlaysAndPopupsAllowed(false);
        Teach(lesson);
        return true;
    }

    private void Teach(LorvaneFtueCfg lesson) =>
        LorvaneFtueView.LoadAndCall(view => view.OrNull()?.ShowWithCfg(lesson, OnLessonTapped, null, FTUE_ANALYTICS_LOCATION), false, true);

    private void OnLessonTapped(LorvaneFtueCfg lesson, object? tapped)
    {
        if (_ftueCtrl.CheckShow(lesson.category) is { } next)
        {
            Teach(next);
            return;
        }
        HideView();
        AllowPopups();
        if (lesson.clickException.Length == 0 || lesson.clickException != tapped as string)
            return;
        if (lesson.category == CLUB_HOUSE)
            ClubhouseUIV2Controller.ShowMyClub();
        else if (lesson.category == FTUE_ENTRY)
            ClubPerkIslandUIController.LoadAndCall(static island => island.OrNull()?.Show());
    }

    /// <summary>Arrows instead of words. Who was away for long sees them again.</summary>
    private bool TryPoint(bool wasAway)
    {
        if (!wasAway && !_ftueDataMgr.ShouldShow(CLUB_HOUSE) || _ftueDataMgr.ConsructFtueFlowByFtueName(CLUB_HOUSE) is not { } flow)
            return false;
        ClubsOperationManager.Inst.SetOverlaysAndPopupsAllowed(false);
        flow.finishedCallback += AllowPopups;
        FtueDialogUIView.LoadAndCall(dialog => dialog.OrNull()?.Show(flow), false, true);
        return true;
    }
}
