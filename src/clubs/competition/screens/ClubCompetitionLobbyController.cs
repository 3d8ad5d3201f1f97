using System.Collections;
using static ClubCompetitionClubStatus;
using static ClubCompetitionStatus;

/// <summary>Decides what the lobby shows, and pays out the gems at the end.</summary>
public sealed class ClubCompetitionLobbyController(IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareUtils, IClubCompetitionUIManager competition,
    IOwnPrefsService preferences, IStoreInventory inventory, IClubCompetitonAnalytics analytics, IGenericDialogManager dialogs, IGameStateMachine gameStateMachine,
    IUpdateMgrService updateMgr, IPreGameBackgroundController preGameBackground) : FullScreenViewController<ClubCompetitionLobbyView>(fullScreenManager, hardwareUtils)
{
    private const string SeenNoAward = "CC_SEEN_NO_AWARD_DIALOG";

    /// <summary>Seconds after which the lobby shows what it knows, whatever hasn't come.</summary>
    private const float Patience = 5;
    private const float ShortestPayout = 1;

    private (ClubCompetitionStatus, ClubCompetitionClubStatus)? shown;
    private CoroutineHandle? counting;
    private bool _clubQualifiedSeen;

    public void OnShowStarted()
    {
        _view!.loadingObj!.SetActive(true);
        competition.RefreshData();
        preGameBackground.PreloadSpecificBackground(new BackgroundIdentifier(LorvaneActiveGameInfo.LorvaneGameType.ClubCompetition, "default"));
        updateMgr.DelayedCall(Patience, () =>
        {
            if (_view.Exists() && _view!.loadingObj!.ActiveSelf)
                Refresh();
        });
    }

    public void OnShowFinished() =>
        analytics.ShowLobby(competition.GetClubCompetition()?.EventId(), competition.GetClubModel()?.groupId, competition.CurrentClubCompetitionStatus());

    public void OnHidden()
    {
        counting?.Stop();
        shown = null;
    }

    /// <summary>Plays for shovels, or uses those that are there.</summary>
    public void OnClickPlay()
    {
        if (competition.CurrentClubCompetitionStatus() == ACTIVE && competition.MyShovels() > 0)
        {
            OpenMiniGame(ClubCompetitionPlayfieldController.PlayfieldState.Play);
            return;
        }
        _view!.HideWithoutStateTransition();
        competition.Play();
    }

    public void OpenMiniGame(ClubCompetitionPlayfieldController.PlayfieldState state)
    {
        _view!.HideWithoutStateTransition();
        gameStateMachine.TransitionState(GameStateMachine.State.ClubCompetitionPlayfield, () => ClubCompetitionPlayfieldView.Inst?.SetPlayfieldState(state), null);
    }

    /// <summary>The own club's row leads to its members.</summary>
    public void OnClickMyClubButton() => _view!.memberRankView!.Show(competition.GetClubCompetitionParticipants());

    protected override void ViewRegistered() => competition.OnClubCompetitionUpdated += Refresh;

    protected override void ViewDestroyed()
    {
        competition.OnClubCompetitionUpdated -= Refresh;
        _view = null;
    }

    protected override void OnExitClicked() => updateMgr.StartSequence(DoClose());

    private static string Translate(string key, params object[] values) => Text.Inst.TranslateIfContains(key, [.. values.Select(static one => $"{one}")]);

    private IEnumerator DoClose()
    {
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        if (!_view.Exists())
        {
            TransitionManager.TransitionOut(0);
            yield break;
        }
        ClubMainScreenView.Inst?.ToggleClubMainPanel(true);
        _view!.Hide();
        if (ClubMainScreenController.IsShowing)
            TransitionManager.TransitionOut(0);
    }

    /// <summary>As long as the event and the club stand where they stood, nothing moves under the player's finger.</summary>
    private void Refresh()
    {
        if (_view?.IsShowing() != true)
            return;
        _view.loadingObj!.SetActive(false);
        var (status, club) = (competition.CurrentClubCompetitionStatus(), competition.GetClubStatus());
        if (shown == (status, club))
            return;
        shown = (status, club);
        counting?.Stop();
        switch (status)
        {
            case QUALIFICATION:
                ShowQualifying(club);
                break;
            case ACTIVE:
                preferences.SetInt(SeenNoAward, 0);
                ShowDigging(club is QUALIFIED or RESULTS);
                break;
            case EVENT_RESULTS when club == RESULTS:
                _view.SetState(Translate("cc_event_ended"), null);
                ShowClubs();
                TryCollectAndShowRewards();
                break;
            case EVENT_RESULTS:
                _view.SetState(Translate("cc_need_more_members_try_again", competition.NumMembersRequiredForClubToQualify()), null);
                ShowMembers();
                break;
            default:
                _view.ShowNoEvent();
                break;
        }
    }

    private void ShowQualifying(ClubCompetitionClubStatus club)
    {
        var needed = competition.NumMembersRequiredForClubToQualify();
        var missing = needed - competition.GetClubCompetitionParticipants().Count;
        if (club == QUALIFIED && !_clubQualifiedSeen)
        {
            _clubQualifiedSeen = true;
            _view!.ShowClubQualifiedBanner();
        }
        var message = club == FAILED_TO_QUALIFY ? Translate("cc_need_more_members_try_again", needed)
            : !competition.MemberIsAllowedToQualifyForCurrentEvent() ? Translate("cc_not_allowed_to_qualify")
            : !competition.MemberQualifiedForCurrentEvent() ? Translate("cc_qualify_to_compete", competition.RewardsConfig().FirstOrDefault()?.gems ?? 0)
            : club == QUALIFIED ? Translate("cc_club_qualified")
            : missing == 1 ? Translate("cc_need_one_more_member")
            : Translate("cc_need_more_members", missing);
        _view!.SetState(message, "cc_timer_label_qualify", competition.IsInvited() ? Translate("cc_qualify") : null);
        ShowMembers();
        Count(competition.GetTimeSpanEventStart);
    }

    private void ShowDigging(bool isClubIn)
    {
        if (isClubIn)
        {
            var (isIn, shovels, plays) = (competition.MemberQualifiedForCurrentEvent(), competition.MyShovels(), competition.PlaysAvailable());
            var canAct = isIn && (shovels > 0 || plays > 0);
            var button = shovels > 0 ? Translate("cc_use_shovels") : Translate(plays == 1 ? "cc_play" : "cc_plays", plays);
            _view!.SetState(canAct ? null : Translate(isIn ? "cc_no_more_plays" : "cc_player_not_qualified"), "cc_timer_label_compete", canAct ? button : null, shovels > 0,
                shovels == 0 || plays == 0);
            ShowClubs();
        }
        else
        {
            _view!.SetState(Translate("cc_need_more_members_try_again", competition.NumMembersRequiredForClubToQualify()), "cc_timer_label_compete");
            ShowMembers();
        }
        Count(competition.GetTimeSpanEventEnd);
    }

    private void ShowClubs() => _view!.SetClubs(competition.GetAllClubs(), competition.RewardsConfig());

    /// <summary>Who takes part, and below them who still could.</summary>
    private void ShowMembers()
    {
        List<ClubCompetitionParticipantModel> participants = [.. competition.GetClubCompetitionParticipants().OrderByDescending(static one => one.totalShovelsEarned)];
        _view!.loadingObj!.SetActive(true);
        competition.GetAllowedToQualifyMembers(members =>
        {
            if (!_view.Exists())
                return;
            _view!.loadingObj!.SetActive(false);
            participants.AddRange(members.Where(member => !participants.Exists(one => one.tuid == member.userId))
                .Select(static member => new ClubCompetitionParticipantModel { tuid = member.userId, potentialParticipantForUi = true }));
            _view.SetParticipantsForQualification(participants, competition.NumMembersRequiredForClubToQualify());
        });
    }

    private void Count(Func<TimeSpan> left) => updateMgr.StartSequence(ref counting, _view!.GameObject, DoCount(left));

    private IEnumerator DoCount(Func<TimeSpan> left)
    {
        while (_view?.IsShowing() == true && left() is var time)
        {
            if (time < TimeSpan.Zero)
            {
                competition.RefreshData();
                yield break;
            }
            _view.ShowTimer(time);
            yield return 1f;
        }
    }

    private void TryCollectAndShowRewards()
    {
        if (competition.GetCurrentParticipant()?.noAward == true)
        {
            if (preferences.GetInt(SeenNoAward) > 0)
                return;
            preferences.SetInt(SeenNoAward, 1);
            dialogs.Alert("cc_lobby_header_txt", "cc_failed_to_get_reward", "OK");
            return;
        }
        if (competition.CanCollectReward() == true)
            CollectRewards();
        else if (competition.RewardWasCollectedButWasNotDisplayed() == true)
            ShowRewardSequence();
    }

    private void CollectRewards()
    {
        _view!.rewardLoadingObj!.SetActive(true);
        var start = Clock.RealTime;
        competition.CollectReward((isPaid, error) =>
            updateMgr.DelayedCall((float)Math.Max(0, ShortestPayout - (Clock.RealTime - start)), () => ShowPayout(isPaid, error)));
    }

    private void ShowPayout(bool isPaid, string error)
    {
        if (!_view.Exists())
            return;
        _view!.rewardLoadingObj!.SetActive(false);
        if (isPaid)
        {
            ShowRewardSequence();
            return;
        }
        HOKU.Error("Cannot collect club competition rewards", HOKU.Topic.CLUB_COMPETITION, "error = " + error);
        if (error.Contains("SERVER_BUSY", StringComparison.OrdinalIgnoreCase))
            dialogs.Confirm("error", "timeout_msg_label", Translate("retry"), "No", isRetrying =>
            {
                if (isRetrying)
                    CollectRewards();
            });
        else
            dialogs.Alert("error", "unknown_error_msg_label", "OK");
    }

    private void ShowRewardSequence() => ClubCompetitionGemSeqenceView.LoadAndCall(gems =>
    {
        var clubs = competition.GetAllClubs();
        var mine = competition.GetClubModel();
        gems!.Init(inventory.GetInventoryCountForRewardType(RewardType.GEM), (int)(mine?.numGemsToAwardForCurrentRanking ?? 0), clubs, (int)(mine?.ranking ?? 0));
        gems.Show();
    }, false, true);
}
