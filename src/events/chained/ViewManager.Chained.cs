public sealed partial class ViewManager
{
    [ViewRow(33)]
    private void CreateAndRegisterChainedEventsCardView(ChainedEventsCardView view) => Bind<ChainedEventsCardController, IChainedEventsCardView>(view);
}
