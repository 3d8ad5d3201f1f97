/// <summary>Shows the way to the quests, which bring what animals need.</summary>
public sealed class AnimalSanctuaryEventCenterHudFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager)
    : BaseAnimalSanctuaryFtueHandler(ftueService, manager)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_EVENT_CENTER_HUD;

    protected override bool ShouldHandle(object? additionalInfo) => ShouldShow
        && FtueService.IsFtueCategoryFinished(AnimalSanctuaryFTUEService.FTUE_CATEGORY_POST_DECO_PURCHASE) && Manager.IsInAnimalSanctuaryState();
}

/// <summary>Goes on where <see cref="AnimalSanctuaryEventCenterHudFtueHandler"/> has led.</summary>
public sealed class AnimalSanctuaryEventCenterQuestFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager)
    : BaseAnimalSanctuaryFtueHandler(ftueService, manager)
{
    /// <summary>A moment after the quests have come.</summary>
    private const float ShowDelay = 1;

    public static void Teach()
    {
        var lesson = new AnimalSanctuaryEventCenterQuestFtueHandler(Services.Of<IAnimalSanctuaryFTUEService>(), Services.Of<IAnimalSanctuaryManager>());
        lesson.SetDelay(ShowDelay);
        lesson.TryHandle(null, null);
    }

    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_EVENT_CENTER_QUEST;

    protected override bool ShouldHandle(object? additionalInfo) => ShouldShow
        && FtueService.IsFtueCategoryFinished(AnimalSanctuaryFTUEService.FTUE_CATEGORY_EVENT_CENTER_HUD) && Manager.IsInEventHubMainState();
}

/// <summary>Tells the members of clubs what happy animals do for them.</summary>
public sealed class AnimalSanctuaryClubPointFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager)
    : BaseAnimalSanctuaryFtueHandler(ftueService, manager)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_CLUB_POINT;

    protected override bool ShouldHandle(object? additionalInfo) => ShouldShow;
}
