using System.Collections;

/// <summary>Levels for the club are played only so often, and its server counts.</summary>
public partial class LorvanePreGame
{
    private const float SecondsBetweenLooks = 0.2f;

    public bool ClubCompetitionIsInQualificationState()
    {
        try
        {
            return Services.Of<IClubCompetitionUIManager>().EventInQualificationState();
        }
        catch (Exception exception)
        {
            HOKU.Error("LorvanePreGame.ClubCompetitionIsInQualificationState (ClubCompetition) was not able to make a determination, defaulting to false",
                HOKU.Topic.SOLITAIRE_GAME, exception);
            return false;
        }
    }

    public bool MemberIsAllowedToQualify()
    {
        try
        {
            var competition = Services.Of<IClubCompetitionUIManager>();
            return competition.MemberIsAllowedToQualifyForCurrentEvent() && competition.GetTimeSpanEventStart() > TimeSpan.Zero;
        }
        catch (Exception exception)
        {
            HOKU.Error("LorvanePreGame.MemberIsAllowedToQualify (ClubCompetition) was not able to make a determination, "
                + "defaulting to allowing member to qualify", HOKU.Topic.SOLITAIRE_GAME, exception);
            return true;
        }
    }

    /// <summary>Asks the purse and then the club, and tells whether the game may begin.</summary>
    public IEnumerator PostPlayCount(Action<bool> result)
    {
        if (!CanPayForClubLevel())
        {
            result(false);
            yield break;
        }
        if (ClubRaceMode)
            yield return UpdateMgr.Inst.StartSequence(GameObject, PostPlayCountClubRace(result));
        else if (ClubCompetitionMode)
            yield return UpdateMgr.Inst.StartSequence(GameObject, PostPlayCountClubCompetition(result));
    }

    public IEnumerator PostPlayCountClubRace(Action<bool> callback)
    {
        const float maxWait = 5;
        var (result, waiting) = (false, true);
        Action<bool> answer = isConfirmed => (result, waiting) = (isConfirmed, false);
        if (UIManager.InQualificationState())
            UIManager.PostQualification(answer);
        else
            UIManager.PostPlayUsed(answer);

        var start = Clock.RealTime;
        while (waiting && Clock.RealTime - start < maxWait)
            yield return SecondsBetweenLooks;
        if (waiting)
            HOKU.Error("LorvanePreGame PostPlayCountClubRace timed out waiting for server reponse", HOKU.Topic.CLUB_RACE, $"{Clock.RealTime - start}");
        callback(result);
    }

    public IEnumerator PostPlayCountClubCompetition(Action<bool> callback)
    {
        var (data, config) = (Services.Of<IClubCompetitionDataService>(), Services.Of<IClubCompetition_CfgDB_Wrapper>());
        yield return UpdateMgr.Inst.StartSequence(GameObject,
            SendAndWaitUponClubCompetitionServerResponse(Services.Of<IClubCompetitionUIManager>(), data, config));
        var isRefused = config.BlockPlayForServerReponseEnabled()
            && data.GetPlayStartProcessStatus() == ClubCompetitionPlayStartProcessStatus.FailedToReceivedPlayStartFromServer;
        if (isRefused)
            HOKU.Error("LorvanePreGame skipping game play due to Club Competition failed server response", HOKU.Topic.NONE);
        callback(!isRefused);
    }

    /// <summary>A server that stays silent holds nobody back.</summary>
    public IEnumerator SendAndWaitUponClubCompetitionServerResponse(IClubCompetitionUIManager clubCompetitionUIManager,
        IClubCompetitionDataService clubCompetitionDataService, IClubCompetition_CfgDB_Wrapper clubCompetitionConfig)
    {
        const float maxWait = 3;
        clubCompetitionDataService.SetPlayStartProcessStatus(ClubCompetitionPlayStartProcessStatus.None);
        var qualifies = clubCompetitionUIManager.MemberIsAllowedToQualifyForCurrentEvent();
        if (!qualifies && !(clubCompetitionUIManager.AllowedToPlay() && clubCompetitionUIManager.DeductPlayCountAtStartOfGame()))
            yield break;
        var blocks = clubCompetitionConfig.BlockPlayForServerReponseEnabled();
        // Set before the request, whose answer may come at once.
        if (blocks)
            clubCompetitionDataService.SetPlayStartProcessStatus(ClubCompetitionPlayStartProcessStatus.SendingPlayStartToServer);
        if (qualifies)
            clubCompetitionUIManager.QualifyMemberUponStartOfPlay();
        else
            clubCompetitionUIManager.PostPlay(null);
        if (!blocks)
            yield break;

        var start = Clock.RealTime;
        while (IsSending() && Clock.RealTime - start < maxWait)
            yield return SecondsBetweenLooks;
        if (IsSending())
            HOKU.Error("LorvanePreGame SendAndWaitUponClubCompetitionServerResponse timed out waiting for server reponse", HOKU.Topic.CLUB_COMPETITION,
                $"{Clock.RealTime - start}");

        bool IsSending() =>
            clubCompetitionDataService.GetPlayStartProcessStatus() == ClubCompetitionPlayStartProcessStatus.SendingPlayStartToServer;
    }

    private IEnumerator ConfirmClubPlay(Action<bool> result)
    {
        var platform = VexoApplication.Instance?.PlatformProvider;
        platform?.StartActivity(0.5f, 0.5f);
        yield return new RunAfterCurrentCoroutine(_ => platform?.StopActivity());
        yield return UpdateMgr.Inst.StartSequence(GameObject, PostPlayCount(result));
    }

    private bool CanPayForClubLevel()
    {
        try
        {
            return !TimerSyncData.Inst.GetFreeplayTimer.IsExpired || StoreInventory.Inst.entryTicketCount.Data > 0
                || Lorvane.Inst!.UserCanWager(levelData!.GetEntryCost(true), "entry");
        }
        catch (Exception exception)
        {
            HOKU.Error("LorvanePreGame.DoPlayButtonClick exception determining if game entry is possible based upon coin balance.  Defaulting to yes",
                HOKU.Topic.SOLITAIRE_GAME, exception);
            return true;
        }
    }
}
