#if DEBUG
/// <summary>Shows to which segments of the shop the player belongs, and which filter keeps him out of the others.</summary>
public sealed class UserSegmentDebugMenu : AbstractChildDebugMenu
{
    private readonly UserSegmentService segments = Locator.Inst.GetRequiredService<UserSegmentService>();

    public override void DrawGUI()
    {
        DebugGui.Label(" ===== Active User Segments ===== ");
        foreach (var segment in ShopV3ConfigDB.Inst.segments ?? [])
        {
            DebugGui.Label($" ============== User segment Id ============== {segment.id}");
            DebugGui.Label($"\t        ===> Segment Status ==> {segments.DEBUG_DoesPassAllCriteria(segment)}");
        }
    }
}
#endif
