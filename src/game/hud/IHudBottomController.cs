/// <summary>What others may show on the bar below the table.</summary>
public interface IHudBottomController
{
    void ShowGenericProgressCounter(InGameProgressCounterType progressCounterType, string goalId);

    void HideGenericProgressCounter();

    void DisableGenericProgressCounter();

    void ShowBingoProgressButton();

    void HideBingoProgressButton();

    void ShowDadideZevuzScoreCounterHud();

    void HideDadideZevuzScoreCounterHud();

    void ShowMokuBarInventoryHud();

    void HideMokuBarInventoryHud();

    void ShowVidoruvurevLivesHud(Transform livesHudTransform);

    void HideVidoruvurevLivesHud();
}

/// <summary>The same for those who may come before the bar exists.</summary>
[GameService]
public interface IHudBottomViewController : IHudBottomController;
