/// <summary>What the bar for new players, its configuration and the screens behind it tell each other.</summary>
public interface IFtueMainUiController
{
    IFtueUiConfig? FtueUiConfig { get; }

    void UpdateState();

    void ConfigurationLoaded();

    void ButtonUiLoaded();

    void WireupSetNewUiVisible(Action<bool> listener, bool wireup);

    void WireupSetOldUiVisible(Action<bool> listener, bool wireup);

    void ShowLeaderBoardsButton(bool show);

    void ShowQuestsButton(bool show);

    void ShowClubButton(bool show);

    void ShowFreeButton(bool show);

    void LeaderBoardsButtonClicked();

    void QuestsButtonClicked();

    void ClubButtonClicked();

    void FreeButtonClicked();

    void WireupDisplayLeaderBoardsButton(Action<bool> listener, bool wireup);

    void WireupDisplayQuestsButton(Action<bool> listener, bool wireup);

    void WireupDisplayClubButton(Action<bool> listener, bool wireup);

    void WireupDisplayFreeButton(Action<bool> listener, bool wireup);

    void WireupDisplayLeaderboardsHype(Action listener, bool wireup);

    void WireupDisplayQuestsHype(Action listener, bool wireup);

    void WireupDisplayClubsHype(Action listener, bool wireup);

    void WireupDisplayLeaderboardsUnlock(Action listener, bool wireup);

    void WireupDisplayQuestsUnlock(Action listener, bool wireup);

    void WireupDisplayClubsUnlock(Action listener, bool wireup);

    void WireupDisplayLeaderboards(Action listener, bool wireup);

    void WireupDisplayQuests(Action listener, bool wireup);

    void WireupDisplayClubs(Action listener, bool wireup);

    void WireupDisplayFree(Action listener, bool wireup);

    void WireupSetLeaderboardsButtonTransparent(Action<bool> listener, bool wireup);

    void WireupSetQuestsButtonTransparent(Action<bool> listener, bool wireup);

    void WireupSetClubsButtonTransparent(Action<bool> listener, bool wireup);
}
