/// <summary>What waits at the end of the path, and the way there.</summary>
public class FlagSignController
{
    private readonly IMultiplierEventConfig _multiplierEventConfig;
    private readonly IFlagSignView _view;
    private readonly IPlayerInfoUtil _playerInfoUtil;
    private readonly IEndOfWorldManager _endOfWorldManager;
    /// <summary>
    /// The sign last given to the view. Clicks act on this instead of choosing anew, so they match
    /// what the player sees.
    /// </summary>
    private FlagSignType flagSignType;

    public FlagSignController(IMultiplierEventConfig multiplierEventConfig, IFlagSignView view, IPlayerInfoUtil playerInfoUtil,
        IEndOfWorldManager endOfWorldManager)
    {
        (_multiplierEventConfig, _view) = (multiplierEventConfig, view);
        (_playerInfoUtil, _endOfWorldManager) = (playerInfoUtil, endOfWorldManager);
        // Calls into the view during construction, so the view must be able to switch its signs by
        // then.
        DetermineAndSetFlagSignType();
        _view.OnViewClicked += ButtonClicked;
    }

    /// <summary>
    /// The view has to call this when it goes, or its event would keep hold of this controller.
    /// </summary>
    public void OnDestroyed() => _view.OnViewClicked -= ButtonClicked;

    public void DetermineAndSetFlagSignType()
    {
        flagSignType = ChooseSign();
        _view.SetFlagSignGameObjectByType(flagSignType);
    }

    public void ButtonClicked()
    {
        switch (flagSignType)
        {
            case FlagSignType.EndOfWorld:
                WorldTransitionController.Inst.ReveruvTransitionToEndOfWorld();
                break;
            case FlagSignType.Multiplier_Coin_Event or FlagSignType.Multiplier_ClubPoint_Event:
                // The announcement needs both a living controller and a non-empty id; otherwise
                // the event hub opens. The default sign has no case, so clicking it does nothing.
                if (AnnouncementController.Inst is { } announcements && announcements.Exists()
                    && _multiplierEventConfig.GetAnnouncementIdEndOfWorld() is { Length: > 0 } id)
                    announcements.ShowAnnouncementById(id, null, true, null, DIPSTriggerType.INVALID);
                else
                    Services.Of<IEventHubMainViewSpawner>().SpawnMainView(null);
                break;
        }
    }

    /// <summary>
    /// The order of the checks sets the priority: before the end of the main world the default
    /// always shows, and after it an available season beats an event. A season together with a coin
    /// event gives EndOfWorld.
    /// </summary>
    private FlagSignType ChooseSign()
    {
        if (!_playerInfoUtil.IsEndOfMainWorldProgressReached())
            return FlagSignType.Default_MoreLevels;
        if (_endOfWorldManager.IsSeasonAvailable())
            return FlagSignType.EndOfWorld;
        // An inactive event counts as NONE, so its type isn't asked for and the default sign
        // shows.
        return (_multiplierEventConfig.IsEventActive() ? _multiplierEventConfig.GetEventType() : MultiplierEventType.NONE) switch
        {
            MultiplierEventType.CLUB_POINTS => FlagSignType.Multiplier_ClubPoint_Event,
            MultiplierEventType.COINS => FlagSignType.Multiplier_Coin_Event,
            _ => FlagSignType.Default_MoreLevels,
        };
    }
}
