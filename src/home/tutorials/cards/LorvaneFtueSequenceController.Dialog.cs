using static LorvaneFtueCfgDB;

/// <summary>What lessons say in the guide's dialog rather than on the banner.</summary>
public partial class LorvaneFtueSequenceController
{
    /// <summary>Shows the next entry of a category, until the player or the lesson takes it away.</summary>
    public void PlayOnboardingTutorialSequence(string category)
    {
        if (Locator.Inst.GetRequiredService<LorvaneFtueController>().GetCurrentActiveCategoryCfg(category) is { } entry)
            LorvaneFtueView.LoadAndCall(view => view?.ShowWithCfg(entry, TutorialOneHandler, null, ""), false, true);
    }

    public void TutorialOneHandler(LorvaneFtueCfg? entry, object? extraData)
    {
        if (LorvaneFtueView.IsShowing())
            LorvaneFtueView.Inst!.Hide();
    }

    public void HideOnboardingTutorialSequence() => TutorialOneHandler(null, null);

    public void HideZivoDialog() => TutorialOneHandler(null, null);
}
