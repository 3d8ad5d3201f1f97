[NotBuilt]
public partial class GlobalEmitters : Component
{
    public Emitter blockBreak = new();
    public Emitter blockBreakSmall = new();
    public Emitter blockUnBreak = new();
    public Emitter blockUnBreakSmall = new();
    public Emitter zapBurst = new();
    public Emitter zapBurstBig = new();
    public Emitter land = new();
    public Emitter bigLand = new();
    public Emitter jump = new();
    public Emitter kaboom = new();
    public Emitter smashShockwave = new();
    public Emitter bubbles = new();
    public Emitter blockBreakLarge = new();
    public Emitter blockBreakHuge = new();
    public Emitter blockUnBreakLarge = new();
    public Emitter blockUnBreakHuge = new();
    public Emitter splash = new();
    public Emitter sparkBurstDark = new();
    public Emitter wetLand = new();
    public Emitter checkpoint = new();
    public Emitter gearGet = new();
    public Emitter bigGearGet = new();
    public Emitter spring = new();
    public Emitter bumper2 = new();
    public Emitter bumperBlue = new();

    public static GlobalEmitters? Inst { get; protected set; }

    public void Initialize()
    {
    }

    public void EmitAt(Emitter emitter, Vector3 position)
    {
    }

    public class Emitter
    {
        public ParticleSystem? emitterPrefab;

        [NotStored]
        public ParticleSystem? emitter;

        [NotStored]
        public bool enabled;
    }
}
