/// <summary>The menu of a game in which it shows the profiles of all players.</summary>
public class VexoMenuUIController : VexoMenuPanel
{
    public static VexoMenuUIController? Inst { get; private set; }

    protected override string MenuBackContext => nameof(VexoMenuUIController);

    public static void LoadAndCall(Action<VexoMenuUIController?> action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.UseType<VexoMenuUIController>(static () => Inst.Exists(), () => action(Inst.OrNull()), callOnFailure, activityIndicator);

    public override CoroutineHandle? OnPlayerNameEditButtonClicked() => IsFetchingPlayerName ? null : base.OnPlayerNameEditButtonClicked();

    protected override bool Register()
    {
        if (Inst.Exists())
            return false;
        Inst = this;
        return true;
    }

    protected override void Unregister() => Inst = Inst == this ? null : Inst;

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        if (PlayerData.GetPlayerData().gdprData is { IsInEU: true } && Services.Of<IHelpshiftPrivacyService>().ShouldRemovePrivacySettingsForGDPR())
            privacySettingsBtn.OrNull()?.SetActive(false);
    }

    protected override string LocalizeProgress(string progress) => progress.Replace("Level", Text.Inst.TranslateIfContains("Level"));
}
