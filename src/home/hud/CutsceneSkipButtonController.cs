[NotBuilt]
public partial class CutsceneSkipButtonController : UIBaseController
{
    public static CutsceneSkipButtonController? Inst { get; protected set; }
}
