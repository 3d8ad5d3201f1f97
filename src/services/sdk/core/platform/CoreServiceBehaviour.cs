/*
 * On start, asks for the device's ids, tells the native side that the platform stands, hooks up
 * opened links and only then announces completion. Links go through CoreApi, which holds them
 * until the game calls SetReadyForDeepLinks. Each resume asks for the advertising id again.
 */
using System.Collections;

namespace Brontal;

/// <summary>Brings the device's side up, and tells the game when all of it stands.</summary>
public sealed class CoreServiceBehaviour(IEngineFacade engineFacade, CoreApi api, AdvertisingIdProvider advertisingId, VendorIdProvider vendorId)
    : AbstractServiceBehaviour(engineFacade)
{
    public override int Priority => CorePackage.PackageInfo.Priority;

    public override void Start()
    {
        advertisingId.RequestAdvertisingId();
        vendorId.RequestAppSetId();
        EngineFacade.StartRoutine(TellEngineReady());
        NativeCalls.Call("com.brontal.engine.EngineSupport", "setBrontalPlatformReady");
        Application.LinkOpened += api.HandleNativeOpenUrl;
        if (Application.StartLink != "")
            api.HandleNativeOpenUrl(Application.StartLink);
        api.NotifySdkInitComplete();
    }

    public override void OnPauseChanged(bool paused)
    {
        if (!paused)
            advertisingId.RequestAdvertisingId();
    }

    private static IEnumerator TellEngineReady()
    {
        // Puts setEngineReady off to a later frame, after setBrontalPlatformReady.
        yield return null;
        NativeCalls.Call("com.brontal.engine.BrontalEngineActivity", "setEngineReady");
    }
}
