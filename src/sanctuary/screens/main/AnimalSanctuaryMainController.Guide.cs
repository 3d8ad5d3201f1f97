/// <summary>The first rescue, which the guide leads through.</summary>
public sealed partial class AnimalSanctuaryMainController
{
    /// <summary>The search goes on for a while before he speaks.</summary>
    private const float OngoingDelay = 4;

    private IAnimalSanctuaryRescueHudController? RescueHud => mainHudController.RescueHudController;

    public void SkipToWelcomeAnimalFTUE()
    {
        foreach (var step in StepsBeforeWelcome())
            step.FinishFTUE();
        ftue.HideView();
        Welcome().TryHandle(null, null);
    }

    /// <summary>Nobody leaves in the middle of it, but who has nothing left to learn is free.</summary>
    private void StartRescueFtueSequence()
    {
        if (!utils.IsRescueFtueSequenceUnfinished())
        {
            if (!ftue.IsFtueCategoryFinished(AnimalSanctuaryFTUEService.FTUE_CATEGORY_RESCUE_WELCOME_ANIMAL))
                Welcome().FinishFTUE();
            return;
        }
        var steps = StepsBeforeWelcome();
        IFtueHandler last = steps[0];
        foreach (var step in steps.Skip(1).Append(Welcome()))
            last = last.SetNext(step);
        var isOver = false;
        steps[0].TryHandle(null, () =>
        {
            isOver = true;
            ToggleMainUiInteractable(true);
        });
        if (!isOver)
            ToggleMainUiInteractable(false);
    }

    private BaseAnimalSanctuaryFtueHandler[] StepsBeforeWelcome()
    {
        var ongoing = new AnimalSanctuaryRescueOngoingFtueHandler(ftue, uiManager);
        ongoing.SetDelay(OngoingDelay);
        return
        [
            new AnimalSanctuaryMapIntroFtueHandler(ftue, uiManager),
            new AnimalSanctuaryRescueGiveResourcesFtueHandler(ftue, uiManager, _view!, RescueHud, updateMgr),
            new AnimalSanctuaryRescueStartFtueHandler(ftue, uiManager, updateMgr),
            ongoing,
            new AnimalSanctuaryFreeUnlockFtueHandler(ftue, uiManager, RescueHud),
        ];
    }

    private AnimalSanctuaryWelcomeFtueHandler Welcome() => new(ftue, uiManager, RescueHud, updateMgr);
}
