/// <summary>One way to ask: which form, in which words.</summary>
public sealed class ModeConfig
{
    /// <summary>The template of the form, which is made only for those who see it.</summary>
    public string ConsentFormView = "";
    /// <summary>
    /// Path of the texts for Resources.Load, used by LoadTexts unless a subclass overrides it.
    /// </summary>
    public string localizationConfig = "";

    /// <summary>Empty where the consent is the game's alone.</summary>
    [OptionalReference]
    public string VariantName = "";
    public bool EnableDimmedBackground = true;
}

/// <summary>Brings the form of one law, or of the terms, over the welcome picture.</summary>
public abstract class ConsentViewController<P, M, R> : Component, IConsentFormViewController<M, R>
    where P : ITOSPlayerData
    where M : IPrivacyModel
    where R : ConsentFormResult
{
    public ModeConfig originalConfig = new();
    public ModeConfig streamlinedConfig = new();
    public ModeConfig brontalConfig = new();
    public GameObject? dimmedBackground;

    /// <summary>
    /// Set by ShowConsentFormIfShould, as are the process and the context, so that method has to
    /// run before ShowConsentForm.
    /// </summary>
    private IPrivacyFlowManager privacyFlowManager = null!;
    private PrivacyConsentProcess<P, M, R>? consentProcess;
    private ConsentContext context = null!;

    public abstract string PrivacyFlowName { get; }

    public abstract PrivacyFlowType PrivacyFlowType { get; }

    protected static INetConfigMgr NetConfigMgr => Locator.Inst.GetRequiredService<INetConfigMgr>();

    protected ModeConfig ActiveConfig { get; private set; } = new();

    /// <summary>
    /// Picks the mode, builds the context and the process for it, and lets the process decide. The
    /// process calls back into ShowConsentForm if the player has to be asked. An exception is
    /// logged and comes back as CheckInfo.Failed.
    /// </summary>
    public CheckInfo ShowConsentFormIfShould()
    {
        privacyFlowManager = Locator.Inst.GetRequiredService<IPrivacyFlowManager>();
        try
        {
            var netConfig = NetConfigMgr.GetConfiguration<PrivacyNetConfig>();
            var (isBrontal, isStreamlined) = GetMode(netConfig);
            // Brontal goes first: (true, true) gives brontalConfig, (false, true)
            // streamlinedConfig and (false, false) originalConfig. Set before the context is made,
            // which takes its VariantName from here.
            ActiveConfig = isBrontal ? brontalConfig : isStreamlined ? streamlinedConfig : originalConfig;
            // LoadTexts is passed as a function and runs when the context's Texts is first read,
            // so a player who is not asked costs no loading.
            context = new ConsentContext(privacyFlowManager, netConfig, Locator.Inst.GetRequiredService<IATTController>(),
                ActiveConfig.VariantName, LoadTexts);
            // Stored before Start, because Start can reach ShowConsentForm, whose check uses this
            // field.
            consentProcess = CreateProcess(context, RecordOf(PlayerData.GetPlayerData()));
            return consentProcess.Start();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return CheckInfo.Failed;
        }
    }

    /// <summary>
    /// Hands over two functions: one that shows the form, and one that checks a given player record
    /// again and gives true while consent is still missing.
    /// </summary>
    public void ShowConsentForm(M model, Action<R> result) => DelayedConsentFormUtil.TriggerShow(() => ShowConsentFormImmediate(model, result),
        player => !consentProcess!.HasAlreadyConsentedAccordingToLocalCache(RecordOf(player)), privacyFlowManager, PrivacyFlowName);

    protected abstract (bool IsBrontal, bool IsStreamlined) GetMode(IPrivacyNetConfig config);

    protected abstract P RecordOf(PlayerData player);

    protected abstract PrivacyConsentProcess<P, M, R> CreateProcess(ConsentContext context, P player);

    protected abstract IPrivacyConsentForm<M, R> CreateForm(ConsentContext context, GameObject form);

    protected virtual IConsentConfig LoadTexts() => Resources.Load<ConsentConfig>(ActiveConfig.localizationConfig);

    private void ShowConsentFormImmediate(M model, Action<R> result)
    {
        // The program may have ended, or begun anew, while the player's record was on its way.
        if (!this.Exists())
            return;
        try
        {
            var content = Instantiate(Resources.Load<GameObject>(ActiveConfig.ConsentFormView), Transform);
            var form = CreateForm(context, content);
            // Subscribed before Show, because a form can answer without being drawn when only the
            // tracking prompt is left.
            form.SubmitResult += Answer;
            dimmedBackground.OrNull()?.SetActive(ActiveConfig.EnableDimmedBackground);
            // The loading bar is the opposite of the shade: it stays visible only in modes that
            // leave the background undimmed.
            PrivacyFlowViewController.ShowLoadingBar(!ActiveConfig.EnableDimmedBackground);
            form.Show(model);

            void Answer(R answer)
            {
                // Detached before the result is passed on, so this form's answer is handled once.
                form.SubmitResult -= Answer;
                result(answer);
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            // The result callback is not called here; finishing the flow keeps the start from
            // waiting for a form that failed to open.
            privacyFlowManager.HidePrivacyViewAndFinishFlow();
        }
    }
}
