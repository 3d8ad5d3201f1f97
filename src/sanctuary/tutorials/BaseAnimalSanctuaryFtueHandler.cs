/// <summary>
/// A lesson about the sanctuary. From the first one that speaks until the last of its chain has ended, Escape is dead and the club's chat keeps away.
/// </summary>
public abstract class BaseAnimalSanctuaryFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager) : AbstractFtueHandler
{
    protected readonly IAnimalSanctuaryFTUEService FtueService = ftueService;
    protected readonly IAnimalSanctuaryManager Manager = manager;

    private bool isCutShort;

    protected string FtueName => field ??= GetFtueName();

    protected bool ShouldShow => FtueService.ShouldShow(FtueName);

    /// <summary>The player has been sent home by a lost connection, or will be as soon as the guide is silent.</summary>
    protected virtual bool IsCutOff => AnimalSanctuaryDialogInstance.HasMessage;

    public bool IsFinished() => !ShouldShow;

    public virtual bool IsStarted() => FtueService.IsFtueCategoryStarted(FtueName);

    public void FinishFTUE() => FtueService.FinishFTUE(FtueName);

    /// <summary>A message that waits for the guide's silence would come up below the next lesson.</summary>
    public override void TryHandle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        if (IsCutOff)
            ftueSequenceDoneCallback?.Invoke();
        else
            base.TryHandle(additionalInfo, ftueSequenceDoneCallback);
    }

    /// <summary>The category of its texts.</summary>
    protected abstract string GetFtueName();

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        var backButton = Locator.Inst.GetRequiredService<IHardwareEventUtils>();
        var chat = Locator.Inst.GetRequiredService<IChatManagerWrapper>();
        var isOver = false;
        backButton.PauseBackButton(FtueName);
        chat.TryDisableChatTrayButtonInteractable();
        if (chat.IsShowing())
            chat.TryHide();
        try
        {
            Speak(additionalInfo, OnFtueSequenceDone);
        }
        catch
        {
            GiveBack();
            throw;
        }

        void OnFtueSequenceDone()
        {
            if (GiveBack())
                ftueSequenceDoneCallback?.Invoke();
        }

        bool GiveBack()
        {
            if (isOver)
                return false;
            isOver = true;
            backButton.ResumeBackButton(FtueName);
            if (!chat.IsShowing())
                chat.TryShow();
            chat.TryEnableChatTrayButtonInteractable();
            return true;
        }
    }

    /// <summary>False if there is nothing left to say.</summary>
    protected bool Speak(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        isCutShort = false;
        return FtueService.TryShow(FtueName, Delay, End, () =>
        {
            isCutShort = true;
            End();
        });

        void End() => Complete(additionalInfo, ftueSequenceDoneCallback);
    }

    protected virtual void OnFtueStepComplete(object? additionalInfo, Action? ftueSequenceDoneCallback) =>
        HandleNext(additionalInfo, ftueSequenceDoneCallback);

    /// <summary>What wasn't heard to its end comes again another time, and so does all that follows it.</summary>
    protected override void HandleNext(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        var isHeard = !isCutShort && !IsCutOff;
        if (isHeard)
            FinishFTUE();
        if (isHeard && NextHandler != null)
            NextHandler.TryHandle(additionalInfo, ftueSequenceDoneCallback);
        else
            ftueSequenceDoneCallback?.Invoke();
    }

    /// <summary>Nobody is left to catch what goes wrong here, but somebody still waits for the end.</summary>
    protected void Complete(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        try
        {
            OnFtueStepComplete(additionalInfo, ftueSequenceDoneCallback);
        }
        catch (Exception e)
        {
            HOKU.Error("FtueHandler.Handle() - exception thrown", HOKU.Topic.FTUE, e);
            ftueSequenceDoneCallback?.Invoke();
        }
    }
}
