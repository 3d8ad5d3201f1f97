public interface ILorvaneFtueSequenceController
{
    bool IsThreePanelFtueShowing { get; set; }
}
