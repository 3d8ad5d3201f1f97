using System.Collections;
using Halcyra.AutomatedTesting;

/// <summary>Lets a control of the scene begin the login with the social network.</summary>
public sealed class PreLoginEventHandler : Component
{
    public void OnLoginOrRegister(Dispatcher? sender)
    {
        if (!AutomatedTestingInfo.Context.IsInTestMode())
            Locator.Inst.GetRequiredService<IUpdateMgrService>().StartSequence(Login());
    }

    private static IEnumerator Login()
    {
        Locator.Inst.GetRequiredService<IFacebookService>().LoginWithFacebook(null);
        yield break;
    }
}
