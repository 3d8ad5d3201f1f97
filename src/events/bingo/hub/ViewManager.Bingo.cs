public sealed partial class ViewManager
{
    [ViewRow(29)]
    private void CreateAndRegisterBingoCardView(BingoEventCardView view) => Bind<BingoEventCardController, IBingoEventCardView>(view);

    [ViewRow(30)]
    private void CreateAndRegisterBingoV2CardView(BingoV2EventCardView view) => Bind<BingoV2EventCardController, IBingoV2EventCardView>(view);
}
