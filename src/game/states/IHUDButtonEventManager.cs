/// <summary>A feature's button must hide, or may show if the feature wants it to.</summary>
public enum HUDButtonEvent
{
    FriendCenterMustHide = 0,
    FriendCenterAllowedToShow = 1,
    PiggyBankMustHide = 2,
    PiggyBankAllowedToShow = 3,
    RankedEventsMustHide = 4,
    RankedEventsAllowedToShow = 5,
    EventLevelMustHide = 6,
    EventLevelAllowedToShow = 7,
    SeasonalEventMustHide = 8,
    SeasonalEventAllowedToShow = 9,
    EventHubMustHide = 10,
    EventHubAllowedToShow = 11,
    ClubCompetitionMustHide = 12,
    ClubCompetitionAllowedToShow = 13,
    ClubSeasonalEventMustHide = 14,
    ClubSeasonalEventAllowedToShow = 15,
    BetupV2MustHide = 16,
    BetupV2AllowedToShow = 17,
    DadideZevuzMustHide = 18,
    DadideZevuzAllowedToShow = 19,
    ClubRaceMustHide = 20,
    ClubRaceAllowedToShow = 21,
    MokuBarMustHide = 22,
    MokuBarAllowedToShow = 23,
    AnimalSanctuaryMustHide = 24,
    AnimalSanctuaryAllowedToShow = 25,
    AnimalHabitatMustHide = 26,
    AnimalHabitatAllowedToShow = 27,
    VidoruvurevMustHide = 28,
    VidoruvurevAllowedToShow = 29,
    ClubGiftShopMustHide = 30,
    ClubGiftShopAllowedToShow = 31,
}

public interface IHUDButtonEventManager
{
    void TriggerEvent(HUDButtonEvent eventId);

    bool IsButtonAllowedToShow(string buttonName);

    event Action<HUDButtonEvent> OnEvent;
}
