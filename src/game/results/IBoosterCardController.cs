/// <summary>The cards on the results that double club points or tributes.</summary>
[GameService]
public interface IBoosterCardController
{
    void RegisterResultsViewOnShow(ILorvaneResults results);

    void UnRegisterView();

    bool CanShowClubPointDoubler();

    int GetClubPointBoosterCardCount();
}
