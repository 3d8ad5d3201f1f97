using static LorvaneActiveGameInfo;

public interface IBetUpPregameController
{
    void Init(LorvaneGameType gameType);

    void OnClickUp();

    void OnClickDown();

    void Reset();
}

/// <summary>The choice of a bet before a game.</summary>
public sealed class BetUpPregameController(IBetUpPregameView _view) : IBetUpPregameController
{
    /// <summary>Whoever comes back after so long sees again how it works.</summary>
    private static readonly TimeSpan Forgotten = TimeSpan.FromDays(1);

    private IBetUpBase? _betUpService;

    public void Init(LorvaneGameType gameType)
    {
        _betUpService = Locator.Inst.GetService<IBetUpService>()?.GetBetUpByGameType(gameType);
        var isOffered = _betUpService?.CanShowBetup() == true;
        _view.GameObject.SetActive(isOffered);
        if (!isOffered)
            return;
        _view.SetLook(_betUpService is IBetUpV1Service, _betUpService!.GetMultiplierTiers(_betUpService.GetCurEventFromCalendar()?.MultiplierTierId ?? "").Length);
        var multiplier = _betUpService.GetCurMultiplier();
        _view.Refresh(multiplier);
        if (multiplier == 1 && IsNewToPlayer())
            _view.ToggleTutorial(true);
    }

    public void OnClickUp() => Choose(1);

    public void OnClickDown() => Choose(-1);

    public void Reset()
    {
        _view.ToggleTutorial(false);
        _view.GameObject.SetActive(false);
    }

    private bool IsNewToPlayer() => _betUpService switch
    {
        IBetUpV1Service service => service.IsLongEnoughSinceLastPlayed(Forgotten),
        IBetUpV2Service service => service.GetCurrentLevelIndex() == 0,
        _ => false,
    };

    private void Choose(int step)
    {
        if (_betUpService == null)
            return;
        _betUpService.SetSeletedMultiplierTier(_betUpService.GetCurMultiplier() + step);
        _view.Refresh(_betUpService.GetCurMultiplier());
        _view.ToggleTutorial(false);
    }
}
