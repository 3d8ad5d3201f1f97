/// <summary>What all screens of the sanctuary need alike.</summary>
public interface IAnimalSanctuaryUtils
{
    /// <param name="msg">A text or its key.</param>
    void ShowAlert(string title, string msg, Action? callback);

    bool IsDecoOwned(IAnimalSanctuaryDecoModel deco);

    bool IsDecoRedeemable(IAnimalSanctuaryDecoModel deco);

    bool IsDecoPurchasableByPaws(IAnimalSanctuaryDecoModel deco);

    bool IsDecoPurchasableByIAP(IAnimalSanctuaryDecoModel deco);

    bool IsRescueFtueSequenceUnfinished();

    bool IsPandaHabitatIntroFtueSequenceUnfinished();

    /// <summary>The guide is still explaining where the sanctuary's quests are.</summary>
    bool IsQuestFtueSequenceUnfinished();

    /// <summary>Null where the text is no decoration.</summary>
    IAnimalSanctuaryDecoModel? CreateDecoModelFromString(string? decoString);

    void ShowAnimalSanctuaryXP_FTUE(Action? onHide);

    void ShowAnimalSanctuaryPaws_FTUE(Action? onHide);

    void ShowAnimalSanctuaryMap_FTUE(Action? onHide);

    void ShowAnimalSanctuaryHabitat_FTUE(Action? onHide);

    IReadOnlyList<string> GetUnlockedDecoSlotIds(IAnimalSanctuaryHabitatModel? habitat);

    IReadOnlyList<string> GetUnlockedAnimalSlotIds(IAnimalSanctuaryHabitatModel? habitat);

    /// <summary>The player sees that he has to wait until it is disposed.</summary>
    IDisposable CreateSpinningWheel();

    bool IsNetworkStatusOnline();

    event Action? NetworkStatusNotOnline;

    void TryShowClubChatTray();

    void TryHideClubChat();
}
