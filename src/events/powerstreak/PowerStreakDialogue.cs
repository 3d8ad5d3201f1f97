using System.Collections;

[GameService]
[NotBuilt]
public partial class PowerStreakDialogueController
{
    public IEnumerator WaitForPowerStreakIntroIfEligible(LevelStatusData? levelStatusData, Card? lastStockCard,
        int clearableHazardCount) => Array.Empty<object>().GetEnumerator();
}

[NotBuilt]
public partial class PowerStreakDialogueView : Component
{
    public static PowerStreakDialogueView? Inst { get; protected set; }

    public bool IsShowing => false;
}
