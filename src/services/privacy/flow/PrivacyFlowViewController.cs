/*
 * Joins the consent screens to the privacy flow. On its first step the component registers itself
 * as the view, along with a PrivacyFlowProcess over the four form controllers, so it hosts and
 * hides the screens while the process decides. Hide brings the loading bar back and then switches
 * the object off, after the shade's animation if the shade is active.
 */
using System.Collections;

/// <summary>Holds the screens of all consents, over the welcome picture.</summary>
public sealed class PrivacyFlowViewController : Component, IPrivacyFlowView, IPrivacyFlowComponent
{
    public GDPRViewController? gdprView;
    public CCPAViewController? ccpaView;
    public ROWViewController? rowView;
    public TOSViewController? tosView;
    public GameObject? dimmedBackground;

    public string PrivacyFlowName => PrivacyFlowProcess.FlowName;

    public PrivacyFlowType PrivacyFlowType => PrivacyFlowType.Unknown;

    public static void ShowLoadingBar(bool isShown) => SceneManager.FindComponent<BlackScreen>().OrNull()?.ShowLoadingBar(isShown);

    /// <summary>What is still to load shows its progress again.</summary>
    public void Hide()
    {
        ShowLoadingBar(true);
        if (dimmedBackground is { ActiveInHierarchy: true })
            StartRoutine(Leave(dimmedBackground.GetComponent<Animator>()!));
        else
            GameObject.SetActive(false);
    }

    /// <summary>Not before the first picture, which needs no services.</summary>
    protected override void OnFirstStep()
    {
        // Resolved outside the try because the catch needs it for Fail.
        var manager = Locator.Inst.GetRequiredService<IPrivacyFlowManager>();
        try
        {
            manager.RegisterPrivacyFlowView(this);
            manager.RegisterPrivacyConsentProcess(new PrivacyFlowProcess(manager, new RegionIdentifier(), gdprView, ccpaView, rowView, tosView));
        }
        catch (Exception exception)
        {
            PrivacyFlowProcess.Fail(exception, manager);
        }
    }

    private IEnumerator Leave(Animator shade)
    {
        shade.Play("Hide");
        // Play shows in the animator's state only after its next update; without this frame the
        // loop could see the former state and end at once.
        yield return null;
        while (shade.StateOn().Is("Hide"))
            yield return null;
        GameObject.SetActive(false);
    }
}
