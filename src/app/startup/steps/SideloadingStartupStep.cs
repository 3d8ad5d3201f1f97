/*
 * Waits frame by frame, without a limit, until the sideloading service is ready and then starts
 * it; an exception from Start is logged and the step ends normally.
 */
using System.Collections;

public sealed class SideloadingStartupStep(ISideloadingService sideloadingService, ICustomLogger logger) : StartupStep
{
    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        while (!sideloadingService.IsReadyToStart())
            yield return null;
        try
        {
            sideloadingService.Start(true);
        }
        catch (Exception exception)
        {
            logger.LogException(exception);
        }
    }
}
