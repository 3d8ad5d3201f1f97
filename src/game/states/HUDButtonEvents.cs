/*
 * Ties HUD buttons to pairs of HUDButtonEvent ids, one for hiding and one for being allowed to
 * show. SetVisibilityState in the base class picks MustHide or AllowedToShow, and the override
 * sends the matching id to the event manager, whose subscribers act on it. The ids must be given
 * in that order: both have the same type, so a swapped pair would still compile.
 */
using static HUDButtonEvent;

/// <summary>A button whose feature listens to the event manager.</summary>
public abstract class HUDButtonWithEvents(HUDButtonEvent mustHide, HUDButtonEvent allowedToShow) : HUDButtonBase
{
    public override void MustHide() => Trigger(mustHide);

    public override void AllowedToShow() => Trigger(allowedToShow);

    /// <summary>
    /// The manager is looked up at each call, so none is held here. An exception from the lookup or
    /// a subscriber is caught and logged by SetVisibilityState.
    /// </summary>
    private static void Trigger(HUDButtonEvent id) => Locator.Inst.GetRequiredService<IHUDButtonEventManager>().TriggerEvent(id);
}

public class HUDButtonRankedEvents() : HUDButtonWithEvents(RankedEventsMustHide, RankedEventsAllowedToShow);

public class HUDButtonPiggyBank() : HUDButtonWithEvents(PiggyBankMustHide, PiggyBankAllowedToShow);

public class HUDButtonFriendCenter() : HUDButtonWithEvents(FriendCenterMustHide, FriendCenterAllowedToShow);

public class HUDButtonEventLevel() : HUDButtonWithEvents(EventLevelMustHide, EventLevelAllowedToShow);

public class HUDButtonSeasonalEvent() : HUDButtonWithEvents(SeasonalEventMustHide, SeasonalEventAllowedToShow);

public class HUDButtonEventHub() : HUDButtonWithEvents(EventHubMustHide, EventHubAllowedToShow);

public class HUDButtonClubCompetition() : HUDButtonWithEvents(ClubCompetitionMustHide, ClubCompetitionAllowedToShow)
{
    /// <summary>
    /// Replaces the class name in the log, so a failure reads "Exception in
    /// ClubCompetition.MustHide".
    /// </summary>
    protected override string LogName => "ClubCompetition";
}

public class HUDButtonClubSeasonalEvent() : HUDButtonWithEvents(ClubSeasonalEventMustHide, ClubSeasonalEventAllowedToShow);

public class HUDButtonBetupV2() : HUDButtonWithEvents(BetupV2MustHide, BetupV2AllowedToShow);

public class HUDButtonDadideZevuz() : HUDButtonWithEvents(DadideZevuzMustHide, DadideZevuzAllowedToShow);

public class HUDButtonClubRace() : HUDButtonWithEvents(ClubRaceMustHide, ClubRaceAllowedToShow);

public class HUDButtonMokuBar() : HUDButtonWithEvents(MokuBarMustHide, MokuBarAllowedToShow);

public class HUDButtonAnimalSanctuary() : HUDButtonWithEvents(AnimalSanctuaryMustHide, AnimalSanctuaryAllowedToShow);

public class HUDButtonAnimalHabitat() : HUDButtonWithEvents(AnimalHabitatMustHide, AnimalHabitatAllowedToShow);

public class HUDButtonVidoruvurev() : HUDButtonWithEvents(VidoruvurevMustHide, VidoruvurevAllowedToShow);

public class HUDButtonClubGiftShop() : HUDButtonWithEvents(ClubGiftShopMustHide, ClubGiftShopAllowedToShow);
