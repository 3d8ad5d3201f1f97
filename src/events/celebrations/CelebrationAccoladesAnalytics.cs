/// <summary>
/// Reports which kind of praise was shown: each method hands its own occasion word to Send, which
/// adds the common UI name and the action "show", so a new occasion needs only a new word.
/// </summary>
public interface ICelebrationAccoladesAnalytics
{
    void SendLevelCompleteShowEvent();

    void SendWinOnLastCardShowEvent();

    void SendWinOnMoreCardsShowEvent();

    void SendWinRecentlyLostShowEvent();
}

public class CelebrationAccoladesAnalytics : ICelebrationAccoladesAnalytics
{
    private const string UI_NAME = "celebration_accolades";

    public void SendLevelCompleteShowEvent() => Send("level_complete");

    public void SendWinOnLastCardShowEvent() => Send("win_on_last_card");

    public void SendWinOnMoreCardsShowEvent() => Send("win_on_more_cards");

    public void SendWinRecentlyLostShowEvent() => Send("win_recently_lost");

    private static void Send(string occasion) => UIAnalyticHelper.SendLegacyUIEvent(UI_NAME, "show", occasion);
}
