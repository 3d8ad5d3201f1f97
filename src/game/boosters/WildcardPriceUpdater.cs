using System.Collections;

/// <summary>Writes the price of a wild card onto its button, and again when the program comes back.</summary>
public sealed class WildcardPriceUpdater : Component
{
    private bool initialized;
    private CoroutineHandle? coro;

    protected override void OnFirstStep()
    {
        initialized = true;
        StartUpdate();
    }

    protected override void OnAppPause(bool paused)
    {
        if (!paused && initialized)
            StartUpdate();
    }

    private void StartUpdate()
    {
        coro?.Stop();
        coro = UpdateMgr.Inst.StartSequence(GameObject, UpdatePrice(), SequenceType.RealTime);
    }

    private static IEnumerator UpdatePrice()
    {
        while (!HudBottomController.Inst.Exists())
            yield return null;
        if (LorvaneUpsellWildDialog.Inst is not { } dialog || !dialog.Exists())
            HOKU.Error("upsell dialog is missing", HOKU.Topic.SOLITAIRE_GAME);
        else if (dialog.useTokenPrice)
            HudBottomController.Inst!.wildGrp.UpdatePrice(PriceHelper.AbbreviatePrice(dialog.wildTokenPrice));
    }
}
