/// <summary>What a special game shows of its course: the time and the cards that are left.</summary>
public interface ISpecialGamesHudBaseController
{
    void RegisterView(ISpecialGamesHudBaseView view);

    void UnRegisterView();

    void ShowHud();

    void HideHud();

    void UpdateTimeLeftView(string timeLeft, int timeLeftInInt);

    void UpdateCardsLeftView(int count);

    bool HasGameEndedOnTimerExpiration { get; }
}

public interface ISpecialGamesHudBaseView
{
    void RegisterController();

    void UnRegisterController();

    void ShowHudView();

    void HideHudView();

    void UpdateTimeLeftView(string timeLeft);

    void UpdateCardsLeftView(int count);
}
