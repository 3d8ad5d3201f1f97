/// <summary>Asks whether the player really wants to give something up. The answer is true to go on, false to end.</summary>
[NotBuilt]
public abstract partial class LossAversionView : UIBaseModalDialogController
{
    public void SetData(LossAversionCfg cfg, Action<bool> callback) => callback(false);

    /// <summary>The texts of the dialog.</summary>
    public class LossAversionCfg
    {
        public string? desc;
        public string? title;
        public string confirm = "loss_aversion_default_continue";
        public string cancel = "loss_aversion_default_end";
    }
}

[NotBuilt]
public partial class GenericLossAversionView : LossAversionView
{
    public static GenericLossAversionView? Inst { get; protected set; }

    /// <summary>Without the dialog the player ends, as asked.</summary>
    public static void Load(LossAversionCfg cfg, Action<bool> callback) => callback(false);
}

[NotBuilt]
public partial class ClubCompetitionLossAversionView : LossAversionView
{
    public static ClubCompetitionLossAversionView? Inst { get; protected set; }

    /// <summary>Without the dialog the player ends, as asked.</summary>
    public static void Load(LossAversionCfg cfg, Action<bool> callback) => callback(false);
}

[NotBuilt]
public partial class FriendChallengeLossAversionView : LossAversionView
{
    public static FriendChallengeLossAversionView? Inst { get; protected set; }

    /// <summary>Without the dialog the player ends, as asked.</summary>
    public static void Load(LossAversionCfg cfg, Action<bool> callback) => callback(false);
}

[NotBuilt]
public partial class PowerStreakLossAversionView : LossAversionView
{
    public static PowerStreakLossAversionView? Inst { get; protected set; }

    /// <summary>Without the dialog the player ends, as asked.</summary>
    public static void Load(LossAversionCfg cfg, Action<bool> callback, string streakText) => callback(false);
}

[NotBuilt]
public partial class TributeLossAversionView : LossAversionView
{
    public static TributeLossAversionView? Inst { get; protected set; }

    /// <summary>Without the dialog the player ends, as asked.</summary>
    public static void Load(LossAversionCfg cfg, Action<bool> callback) => callback(false);
}

[NotBuilt]
public partial class DozoduvezLossAversionView : LossAversionView
{
    public static DozoduvezLossAversionView? Inst { get; protected set; }

    /// <summary>Without the dialog the player ends, as asked.</summary>
    public static void Load(LossAversionCfg cfg, Action<bool> callback, string streakText) => callback(false);
}

[NotBuilt]
public partial class BetupV2LossAversionView : LossAversionView
{
    public static BetupV2LossAversionView? Inst { get; protected set; }

    /// <summary>Without the dialog the player ends, as asked.</summary>
    public static void Load(LossAversionCfg cfg, Action<bool> callback) => callback(false);
}

[NotBuilt]
public partial class BetupV2AnimalSanctuaryLossAversionView : LossAversionView
{
    public static BetupV2AnimalSanctuaryLossAversionView? Inst { get; protected set; }

    /// <summary>Without the dialog the player ends, as asked.</summary>
    public static void Load(LossAversionCfg cfg, Action<bool> callback) => callback(false);
}

[NotBuilt]
public partial class VidoruvurevLossAversionView : LossAversionView
{
    public static VidoruvurevLossAversionView? Inst { get; protected set; }

    /// <summary>Without the dialog the player ends, as asked.</summary>
    public static void Load(LossAversionCfg cfg, Action<bool> callback, string footnote) => callback(false);
}

[NotBuilt]
public partial class ClubSeasonalEventLossAversionTicketView : LossAversionView
{
    public static ClubSeasonalEventLossAversionTicketView? Inst { get; protected set; }

    /// <summary>Without the dialog the player ends, as asked.</summary>
    public static void Load(LossAversionCfg cfg, Action<bool> callback) => callback(false);
}

[NotBuilt]
public partial class ClubSeasonalEventLossAversionView : LossAversionView
{
    public static ClubSeasonalEventLossAversionView? Inst { get; protected set; }

    /// <summary>Without the dialog the player ends, as asked.</summary>
    public static void Load(LossAversionCfg cfg, Action<bool> callback, int multiplier) => callback(false);
}
