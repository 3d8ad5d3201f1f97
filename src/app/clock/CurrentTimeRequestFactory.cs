public sealed class CurrentTimeRequestFactory(
    IIntegratedNetwork networkRequestService,
    IFlowTrackerService flowTrackerService,
    IVexoApplicationConfigNetConfig netConfig,
    ILorvaneAnalyticsV2Service analyticsService) : ICurrentTimeRequestFactory
{
    public ICurrentTimeRequest CreateTimeRequest() =>
        new CurrentTimeRequest(networkRequestService, analyticsService, flowTrackerService, netConfig);
}
