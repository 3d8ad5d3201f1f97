using HUDStatesCfg = HUDStatesCfgDB.HUDStatesCfg;

/// <summary>Builds the HUD's states, and builds them anew when the live configuration has come.</summary>
public sealed class HUDStateMachineFactory : IDisposable
{
    private static readonly (string Key, Func<HUDStatesCfg, bool> Flag, Func<IEndOfWorldManager, IHUDButton> Rule)[] Buttons =
    [
        ("Portrait_CoinBal_Buy", static cfg => cfg.portrait_CoinBal_Buy, static _ => new HUDButtonPortrait_CoinBal_Buy()),
        ("StarRewards", static cfg => cfg.starRewards, static _ => new HUDButtonStarRewards()),
        ("Back", static cfg => cfg.back, static endOfWorldManager => new HUDButtonBack(endOfWorldManager)),
        ("Inbox", static cfg => cfg.inbox, static _ => new HUDButtonInbox()),
        ("Club", static cfg => cfg.club, static _ => new HUDButtonClub()),
        ("FreeCoins", static cfg => cfg.freeCoins, static _ => new HUDButtonFreeCoins()),
        ("LeaderBoard", static cfg => cfg.leaderBoard, static _ => new HUDButtonLeaderBoard()),
        ("RankedEvents", static cfg => cfg.rankedEvents, static _ => new HUDButtonRankedEvents()),
        ("ThreeOffers", static cfg => cfg.threeOffers, static _ => new HUDButtonThreeOffers()),
        ("PiggyBank", static cfg => cfg.piggyBank, static _ => new HUDButtonPiggyBank()),
        ("FriendCenter", static cfg => cfg.friendCenter, static _ => new HUDButtonFriendCenter()),
        ("ClubChat", static cfg => cfg.clubChat, static _ => new HUDButtonClubChat()),
        ("EventLevels", static cfg => cfg.eventLevels, static _ => new HUDButtonEventLevel()),
        ("SeasonalEvent", static cfg => cfg.seasonalEvent, static _ => new HUDButtonSeasonalEvent()),
        ("EventHub", static cfg => cfg.eventHub, static _ => new HUDButtonEventHub()),
        ("ClubCompetition", static cfg => cfg.clubCompetition, static _ => new HUDButtonClubCompetition()),
        ("ClubSeasonalEvent", static cfg => cfg.clubSeasonalEvent, static _ => new HUDButtonClubSeasonalEvent()),
        ("BetupV2", static cfg => cfg.betupV2, static _ => new HUDButtonBetupV2()),
        ("DadideZevuz", static cfg => cfg.dadideZevuz, static _ => new HUDButtonDadideZevuz()),
        ("ClubRace", static cfg => cfg.clubRace, static _ => new HUDButtonClubRace()),
        ("MokuBar", static cfg => cfg.mokuBar, static _ => new HUDButtonMokuBar()),
        ("AnimalSanctuary", static cfg => cfg.animalSanctuary, static _ => new HUDButtonAnimalSanctuary()),
        ("AnimalHabitat", static cfg => cfg.animalHabitat, static _ => new HUDButtonAnimalHabitat()),
        ("Vidoruvurev", static cfg => cfg.vidoruvurev, static _ => new HUDButtonVidoruvurev()),
        ("ClubGiftShop", static cfg => cfg.clubGiftShop, static _ => new HUDButtonClubGiftShop()),
    ];

    private readonly IBarrierService barrierService;
    private (IHUDStateMachine Machine, IEndOfWorldManager EndOfWorldManager)? created;
    private bool disposedValue;

    public HUDStateMachineFactory(IBarrierService barrierService)
    {
        this.barrierService = barrierService;
        barrierService.OnAfterBarrier += OnAfterBarrier;
    }

    public IHUDStateMachine CreateHUDStateMachine(IEndOfWorldManager endOfWorldManager)
    {
        var machine = new HUDStateMachine(CreateHudStatesDictionaryFromDb(endOfWorldManager), new HUDLogger());
        created = (machine, endOfWorldManager);
        return machine;
    }

    public static Dictionary<string, IHUDState> CreateHudStatesDictionaryFromDb(IEndOfWorldManager endOfWorldManager)
    {
        var buttons = CreateButtonClassesFromMetaData(endOfWorldManager);
        return (HUDStatesCfgDB.Inst?.hudStates ?? []).ToDictionary(static cfg => cfg.name, IHUDState (cfg) =>
            new HUDState(cfg.name, CreateButtonVisibilitiesFromMeteaData(cfg), buttons, cfg.waitForRefreshToShowHud));
    }

    public static Dictionary<string, bool> CreateButtonVisibilitiesFromMeteaData(HUDStatesCfg cfg) =>
        Buttons.ToDictionary(static button => button.Key, button => button.Flag(cfg));

    public static Dictionary<string, IHUDButton> CreateButtonClassesFromMetaData(IEndOfWorldManager endOfWorldManager) =>
        Buttons.ToDictionary(static button => button.Key, button => button.Rule(endOfWorldManager));

    public void Dispose()
    {
        if (disposedValue)
            return;
        disposedValue = true;
        barrierService.OnAfterBarrier -= OnAfterBarrier;
    }

    /// <summary>A machine that is built later reads the new configuration anyway.</summary>
    private void OnAfterBarrier()
    {
        if (created is var (machine, endOfWorldManager))
            machine.BustCacheWithNewStates(CreateHudStatesDictionaryFromDb(endOfWorldManager));
    }
}
