namespace HomeScreenFlow.Steps;

public class PredeterminedGameFlow(IPredeterminedGameWinRateController _winRateController)
{
    public virtual void CheckAndResetFirstUserSessionWinRateStates() => _winRateController.CheckAndResetCurrSessionWinRateStates();
}
