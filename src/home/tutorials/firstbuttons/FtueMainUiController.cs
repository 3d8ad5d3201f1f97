/// <summary>
/// Decides what a tap on the bar for new players does: a button below its level praises its feature, the others open it. It begins once both
/// the buttons and the configuration are there.
/// </summary>
public class FtueMainUiController : IFtueMainUiController
{
    private readonly BoolFieldEvent _OnShowLeaderBoardsButton = new();
    private readonly BoolFieldEvent _OnShowQuestsButton = new();
    private readonly BoolFieldEvent _OnShowClubButton = new();
    private readonly BoolFieldEvent _OnShowFreeButton = new();
    private readonly BoolFieldEvent _OnShowNewUi = new();
    private readonly BoolFieldEvent _OnShowOldUi = new();
    private readonly BoolFieldEvent _SetLeaderboardsButtonTransparent = new();
    private readonly BoolFieldEvent _SetClubsButtonTransparent = new();
    private readonly BoolFieldEvent _SetQuestsButtonTransparent = new();

    private readonly FieldEvent _OnShowLeaderboardsHype = new();
    private readonly FieldEvent _OnShowQuestsHype = new();
    private readonly FieldEvent _OnShowClubsHype = new();
    private readonly FieldEvent _OnShowLeaderboardsUnlock = new();
    private readonly FieldEvent _OnShowQuestsUnlock = new();
    private readonly FieldEvent _OnShowClubsUnlock = new();
    private readonly FieldEvent _OnShowLeaderBoards = new();
    private readonly FieldEvent _OnShowQuests = new();
    private readonly FieldEvent _OnShowClubs = new();
    private readonly FieldEvent _OnShowFree = new();

    private IFtueUiConfig? _FtueUiConfig;
    private bool _ButtonsUiLoaded;
    private bool _ConfigurationLoaded;
    private bool _Initialized;

    public IFtueUiConfig? FtueUiConfig => _FtueUiConfig;

    private static int UnlockedLevel => Lorvane.Inst.OrNull()?.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) ?? 0;

    public void UpdateState()
    {
        if (!_ButtonsUiLoaded || !_ConfigurationLoaded)
            return;
        _FtueUiConfig = Locator.Inst.GetService<IFtueUiConfig>();
        var isActive = _FtueUiConfig?.BottomUiFeatureActive ?? false;
        _OnShowNewUi.Set(isActive);
        _OnShowOldUi.Set(!isActive);
        _Initialized = true;
        SetButtonTransparency();
    }

    public void ConfigurationLoaded()
    {
        _ConfigurationLoaded = true;
        UpdateState();
    }

    public void ButtonUiLoaded()
    {
        _ButtonsUiLoaded = true;
        UpdateState();
    }

    public void ShowLeaderBoardsButton(bool show) => ShowButton(_OnShowLeaderBoardsButton, show);

    public void ShowQuestsButton(bool show) => ShowButton(_OnShowQuestsButton, show);

    public void ShowClubButton(bool show) => ShowButton(_OnShowClubButton, show);

    public void ShowFreeButton(bool show) => ShowButton(_OnShowFreeButton, show);

    public void LeaderBoardsButtonClicked() => Click(_FtueUiConfig?.LeaderboardsActiveAtLevel, _OnShowLeaderboardsHype, _OnShowLeaderBoards);

    public void QuestsButtonClicked() => Click(_FtueUiConfig?.QuestsActiveAtLevel, _OnShowQuestsHype, _OnShowQuests);

    public void ClubButtonClicked() => Click(_FtueUiConfig?.ClubsActiveAtLevel, _OnShowClubsHype, _OnShowClubs);

    public void FreeButtonClicked() => Click(0, _OnShowFree, _OnShowFree);

    public void WireupSetNewUiVisible(Action<bool> listener, bool wireup) => _OnShowNewUi.Wireup(listener, wireup);

    public void WireupSetOldUiVisible(Action<bool> listener, bool wireup) => _OnShowOldUi.Wireup(listener, wireup);

    public void WireupDisplayLeaderBoardsButton(Action<bool> listener, bool wireup) => _OnShowLeaderBoardsButton.Wireup(listener, wireup);

    public void WireupDisplayQuestsButton(Action<bool> listener, bool wireup) => _OnShowQuestsButton.Wireup(listener, wireup);

    public void WireupDisplayClubButton(Action<bool> listener, bool wireup) => _OnShowClubButton.Wireup(listener, wireup);

    public void WireupDisplayFreeButton(Action<bool> listener, bool wireup) => _OnShowFreeButton.Wireup(listener, wireup);

    public void WireupDisplayLeaderboardsHype(Action listener, bool wireup) => _OnShowLeaderboardsHype.Wireup(listener, wireup);

    public void WireupDisplayQuestsHype(Action listener, bool wireup) => _OnShowQuestsHype.Wireup(listener, wireup);

    public void WireupDisplayClubsHype(Action listener, bool wireup) => _OnShowClubsHype.Wireup(listener, wireup);

    public void WireupDisplayLeaderboardsUnlock(Action listener, bool wireup) => _OnShowLeaderboardsUnlock.Wireup(listener, wireup);

    public void WireupDisplayQuestsUnlock(Action listener, bool wireup) => _OnShowQuestsUnlock.Wireup(listener, wireup);

    public void WireupDisplayClubsUnlock(Action listener, bool wireup) => _OnShowClubsUnlock.Wireup(listener, wireup);

    public void WireupDisplayLeaderboards(Action listener, bool wireup) => _OnShowLeaderBoards.Wireup(listener, wireup);

    public void WireupDisplayQuests(Action listener, bool wireup) => _OnShowQuests.Wireup(listener, wireup);

    public void WireupDisplayClubs(Action listener, bool wireup) => _OnShowClubs.Wireup(listener, wireup);

    public void WireupDisplayFree(Action listener, bool wireup) => _OnShowFree.Wireup(listener, wireup);

    public void WireupSetLeaderboardsButtonTransparent(Action<bool> listener, bool wireup) => _SetLeaderboardsButtonTransparent.Wireup(listener, wireup);

    public void WireupSetQuestsButtonTransparent(Action<bool> listener, bool wireup) => _SetQuestsButtonTransparent.Wireup(listener, wireup);

    public void WireupSetClubsButtonTransparent(Action<bool> listener, bool wireup) => _SetClubsButtonTransparent.Wireup(listener, wireup);

    private void ShowButton(BoolFieldEvent button, bool show)
    {
        if (!_Initialized)
            return;
        button.Set(show);
        SetButtonTransparency();
    }

    private void Click(int? activeAtLevel, FieldEvent hype, FieldEvent open)
    {
        if (_Initialized)
            (UnlockedLevel < activeAtLevel ? hype : open).Invoke();
    }

    private void SetButtonTransparency()
    {
        var level = UnlockedLevel;
        _SetClubsButtonTransparent.Set(level < _FtueUiConfig?.ClubsActiveAtLevel);
        _SetQuestsButtonTransparent.Set(level < _FtueUiConfig?.QuestsActiveAtLevel);
        _SetLeaderboardsButtonTransparent.Set(level < _FtueUiConfig?.LeaderboardsActiveAtLevel);
    }
}
