public sealed class UndoFeature(IUndoAction _undoAction, IUndoCost _cost, IUndoUseCheck _useCheck) : IUndoFeature
{
    public void TryToUse(Dispatcher? sender)
    {
        if (!_useCheck.CanUse())
            return;
        _cost.PayCost();
        _undoAction.Execute();
        LorvaneFtueSequenceController.Tell(PlayerMove.TookBack);
    }
}
