/// <summary>The pet's runs and jumps at the table.</summary>
[NotBuilt]
public partial class LorvaneZuvAnimController : Component
{
    public static LorvaneZuvAnimController? Inst { get; protected set; }

    public void playZuvIdle(Dispatcher? sender = null)
    {
    }

    public void Ready(Dispatcher? sender = null)
    {
    }

    public void playZuvRun(Dispatcher? sender = null)
    {
    }

    public void playZuvRunReady(Dispatcher? sender = null)
    {
    }

    public void playZuvRunRtoL(Dispatcher? sender = null)
    {
    }

    public void playZuvJump(Dispatcher? sender = null)
    {
    }

    public void playZuvJumpVert(Dispatcher? sender = null)
    {
    }

    public void playZuvJumpAcrossScreen(Dispatcher? sender = null)
    {
    }

    public void playZuvRunAround(Dispatcher? sender = null)
    {
    }

    public void playZuvCelebration(Dispatcher? sender = null)
    {
    }
}
