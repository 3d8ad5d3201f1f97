using System.Collections;
using static GameStateMachine;

/// <summary>A game for shovels leads to the dig, or to the lobby while members still qualify.</summary>
public sealed class ClubCompetitionGame : GameKind
{
    private const float SecondsBetweenLooks = 0.2f;

    public override bool ShowsProgress => false;

    public override bool IsCounted => true;

    public override string Scenery => "loc_clubCompetition_main";

    protected override bool IsOver => Services.Of<IClubCompetitionUIManager>().GetTimeSpanEventEnd() <= TimeSpan.Zero;

    public override bool TryBegin(LorvanePreGame screen)
    {
        if (!ClubCompetitionIsInQualificationState() || MemberIsAllowedToQualify())
            return base.TryBegin(screen);
        Services.Of<IGenericDialogManager>().Alert("cc_game_title", "cc_qualification_ended_prompt", "OK", () => screen.OnCloseButtonClick());
        return false;
    }

    public override IEnumerator Confirm(Action<bool> answer) => PostPlayCountClubCompetition(answer);

    public override void Deal() => Services.Of<IClubCompetitionLevelSelectorService>().LevelWasPlayed();

    public override Exit AfterResults(Ending ending) => Services.Of<IClubCompetitionUIManager>().CurrentClubCompetitionStatus() switch
    {
        ClubCompetitionStatus.ACTIVE when !ending.IsClosed && ending.HasStar => new Exit(State.ClubCompetitionPlayfield, null, static () =>
        {
            TransitionManager.TransitionOut(0);
            ClubCompetitionPlayfieldView.Inst.OrNull()?.SetPlayfieldState(ClubCompetitionPlayfieldController.PlayfieldState.Play);
        }),
        ClubCompetitionStatus.QUALIFICATION => new Exit(State.ClubCompetitionLobby, null, static () =>
        {
            TransitionManager.TransitionOut(0);
            ClubCompetitionLobbyView.Inst.OrNull()?.ShowMemberQualifiedBanner();
        }),
        _ => new Exit(State.ClubCompetitionLobby),
    };

    public static bool ClubCompetitionIsInQualificationState()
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

    public static bool MemberIsAllowedToQualify()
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

    public static IEnumerator PostPlayCountClubCompetition(Action<bool> callback)
    {
        var (data, config) = (Services.Of<IClubCompetitionDataService>(), Services.Of<IClubCompetition_CfgDB_Wrapper>());
        yield return SendAndWaitUponClubCompetitionServerResponse(Services.Of<IClubCompetitionUIManager>(), data, config);
        var isRefused = config.BlockPlayForServerReponseEnabled()
            && data.GetPlayStartProcessStatus() == ClubCompetitionPlayStartProcessStatus.FailedToReceivedPlayStartFromServer;
        if (isRefused)
            HOKU.Error("LorvanePreGame skipping game play due to Club Competition failed server response", HOKU.Topic.NONE);
        callback(!isRefused);
    }

    /// <summary>A server that stays silent holds nobody back.</summary>
    public static IEnumerator SendAndWaitUponClubCompetitionServerResponse(IClubCompetitionUIManager clubCompetitionUIManager,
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
}
