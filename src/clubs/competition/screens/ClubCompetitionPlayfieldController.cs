/*
 * Connects the view of the dig field with the competition service. Showing the view runs
 * OnShowStarted, which asks for new data, draws what is there and starts the countdown; later
 * updates come through the OnClubCompetitionUpdated event. Both lead to OnRefreshData, which fills
 * the tiles, plays effects, sorts the members and shows the shovels according to fieldState. A
 * clicked tile asks CanDig and then calls Dig, whose callback refreshes the field before it tells
 * the tile.
 */
using System.Collections;

/// <summary>Lets the player dig, or only look on.</summary>
public sealed class ClubCompetitionPlayfieldController(IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareUtils, IClubCompetitionUIManager competition,
    IOwnPrefsService preferences, IClubCompetitonAnalytics analytics, IGenericDialogManager dialogs, IUpdateMgrService updateMgr)
    : FullScreenViewController<ClubCompetitionPlayfieldView>(fullScreenManager, hardwareUtils)
{
    /// <summary>
    /// With 36 tiles the waits shrink from about 0.049 to 0.01 seconds, so the whole build-up takes
    /// about one second.
    /// </summary>
    private const float LongestWaitBetweenTiles = 0.05f, WholeSpeedUp = 0.04f;

    private readonly ClubCompetitionPlayfieldChestSeenHistory _chestHistory = new(preferences);
    private PlayfieldState fieldState;
    private CoroutineHandle? counting;
    private bool _fxPlayedForNewPlayfield;
    private bool hasWarned;

    public enum PlayfieldState
    {
        /// <summary>
        /// The value a new controller starts with, so nobody can dig until SetFieldState is given
        /// Play.
        /// </summary>
        Spectate = 0,
        Play = 1,
    }

    public bool CanDig => fieldState == PlayfieldState.Play && competition.MyShovels() >= 1;

    public void SetFieldState(PlayfieldState state)
    {
        fieldState = state;
        OnRefreshData();
    }

    public void OnShowStarted()
    {
        // Allows one warning about pending shovels per showing, since ShowShovels can run on many
        // refreshes.
        hasWarned = false;
        _view!.loadingObj!.SetActive(true);
        competition.RefreshData();
        OnRefreshData();
        updateMgr.StartSequence(ref counting, _view.GameObject, DoCount());
    }

    public void OnShowFinished() =>
        analytics.ShowPlayfield(competition.GetClubCompetition()?.EventId(), competition.GetClubModel()?.groupId, competition.MyShovels());

    /// <param name="onDug">Runs if the server agrees.</param>
    public void Dig(ClubCompetitionCellModel cell, Action onDug)
    {
        // Locked until the answer comes, so that this view has only one dig under way; both
        // outcomes unlock the tiles again.
        _view!.SetInteractableAllTiles(false);
        competition.PostDig(cell.row, cell.column, (isDug, reason) =>
        {
            // The answer may come after ViewDestroyed has set _view to null.
            if (!_view.Exists())
                return;
            _view!.SetInteractableAllTiles(true);
            if (!isDug)
            {
                Explain(reason);
                return;
            }
            // Comes before onDug, so that the tile already has the new cell when it settles.
            OnRefreshData();
            onDug();
        });
    }

    public void ShowGoldBarsCollected(int goldbars) => _view!.collectSequence!.Show(competition.GetAllClubs(), goldbars);

    protected override void ViewRegistered() => competition.OnClubCompetitionUpdated += OnRefreshData;

    protected override void ViewDestroyed()
    {
        // Otherwise the event would go on calling this controller after its view is gone.
        competition.OnClubCompetitionUpdated -= OnRefreshData;
        _view = null;
    }

    private void Explain(string reason)
    {
        // Cuts the prefix and the one character after it, so the codes below match with or without
        // the prefix.
        var text = reason.StartsWith(SocialNetworkServiceBase.SERVER_SIDE_ERROR, StringComparison.Ordinal) ? reason[(SocialNetworkServiceBase.SERVER_SIDE_ERROR.Length + 1)..] : reason;
        // Somebody was quicker, which shows by itself.
        if (text != "ERROR_CELL_ALREADY_AWARDED")
            dialogs.Alert("error", text switch
            {
                "ERROR_SERVER_BUSY" => "cc_server_busy_try_again",
                "ERROR_EVENT_NOT_ACTIVE" => "cc_event_ended",
                "No response" => "club_internet_connection_error",
                _ => reason,
            }, "OK");
    }

    private void OnRefreshData()
    {
        if (!_view.Exists() || competition.GetPlayField()?.cellModels is not { } cells)
            return;
        _view!.loadingObj!.SetActive(competition.DataLoading() && cells.Count == 0);
        if (cells.Count < _view.TileViews.Length)
            HOKU.Error("ClubCompetitionPlayfieldView ClubCompetitionCellModel not found for tile index:", HOKU.Topic.CLUB_COMPETITION, $"index = {cells.Count}");
        // Pairs by position and stops at the shorter list, so tiles without a cell keep what they
        // showed.
        foreach (var (tile, cell) in _view.TileViews.Zip(cells))
            tile.Init(cell);
        PlayFXforPlayfield(cells);
        _view.participantsView!.SetParticipants([.. competition.GetClubCompetitionParticipants().OrderByDescending(static one => one.totalShovelsUsed)],
            ClubCompetitionParticipantsView.Context.Playfield, 0);
        if (fieldState == PlayfieldState.Spectate)
            _view.SetStateSpectate();
        else
            ShowShovels();
    }

    /// <summary>Those of the last game may still be on their way.</summary>
    private void ShowShovels()
    {
        _view!.SetShovelCount(competition.MyShovels());
        if (!competition.HasPendingShovelsEarned() || competition.DataLoading() || hasWarned)
            return;
        hasWarned = true;
        dialogs.Alert(Text.Inst.TranslateIfContains("connection_issue"),
            Text.Inst.TranslateIfContains("cc_continue_pending_shovels", [$"{competition.CachedPendingShovelsEarned()}"]), "OK");
    }

    /// <summary>A fresh field builds itself up. In one that is in use, gold that the player hasn't seen yet sparkles.</summary>
    private void PlayFXforPlayfield(List<ClubCompetitionCellModel> cells)
    {
        var (tiles, eventId) = (_view!.TileViews, competition.GetClubCompetition()?.EventId() ?? "");
        if (cells.TrueForAll(static cell => cell.Untouched()))
        {
            _chestHistory.Forget(eventId);
            // Waits for a visible view: a refresh before that neither plays the build-up nor uses
            // up its one turn.
            if (!_fxPlayedForNewPlayfield && _view.IsShowing())
                updateMgr.StartSequence(_view.GameObject, DoBuildUp(tiles));
            _fxPlayedForNewPlayfield |= _view.IsShowing();
            return;
        }
        // See is asked only for collected cells, since asking also marks the place; the next
        // refresh then gets false and no sparkle.
        foreach (var (tile, cell) in tiles.Zip(cells))
            if (cell.RewardCollected() && _chestHistory.See(eventId, cell.row, cell.column))
                tile.CreateGoldBarFx(cell.numGoldBarsToReward);
        _chestHistory.Save();
    }

    private static IEnumerator DoBuildUp(ClubCompetitionTileView[] tiles)
    {
        for (var i = 0; i < tiles.Length; i++)
        {
            tiles[i].PlayShowOnce();
            yield return LongestWaitBetweenTiles - WholeSpeedUp * (i + 1) / tiles.Length;
        }
    }

    private IEnumerator DoCount()
    {
        // The var pattern matches anything and only names the time left, which is read anew each
        // second; at exactly zero the timer still shows.
        while (_view?.IsShowing() == true && competition.GetTimeSpanEventEnd() is var left)
        {
            if (left < TimeSpan.Zero)
            {
                _view.Hide();
                yield break;
            }
            _view.ShowTimer(left);
            yield return 1f;
        }
    }
}
