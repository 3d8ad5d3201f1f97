/// <summary>
/// Draws the streak as a row of nodes, one at each locator, with the cards to win and those already
/// held. The progression controller calls InitializeProgressionBenefitNodes, which clears the row,
/// works out the state of each node from the sync service and creates a node view for it. Each node
/// view then fills in its cards and names and switches its parts on or off by its state. The row is
/// built anew on each call, so nothing on it has to be updated in place.
/// </summary>
public interface IPowerStreakProgressionView
{
    void InitializeProgressionBenefitNodes(string[] benefits, int[] nodes, string currEventId, IPowerStreakEventSyncService sync,
        IPowerStreakProgressionController progressionController);
}

public enum PowerStreakProgressionNodeState
{
    LOCKED = 0,
    CURRENT = 1,
    OBTAINED = 2,
}

/// <summary>A node for each win in a row. Those left behind go, and their cards gather at the one where the player stands.</summary>
public class PowerStreakProgressionView : Component, IPowerStreakProgressionView
{
    public GameObject? benefitPrefab;
    public Transform[] benefitLocators = [];

    public void InitializeProgressionBenefitNodes(string[] benefits, int[] nodes, string currEventId, IPowerStreakEventSyncService sync,
        IPowerStreakProgressionController progressionController)
    {
        // Needs a locator for each benefit and a known config. Otherwise it logs and leaves the
        // row as it was.
        if (benefitLocators.Length < benefits.Length || progressionController.GetEventConfigById(currEventId) is not { } config)
        {
            HOKU.Error("PowerStreakProgressionView => InitializeProgressionBenefitNodes => nodes and locators array length mismatch => ",
                HOKU.Topic.EVENT_HUB, currEventId);
            return;
        }
        foreach (var place in benefitLocators)
            place.DestroyChildren();
        var last = sync.GetLastCollectBenefitNodeIdx;
        var cards = progressionController.GetStreakBenefits(config);
        // The same rule as in the dialogue: all cards up to the last collected node when they
        // stack, otherwise just that one.
        var held = cards.Where((_, node) => config.StackPowerUps ? node <= last : node == last).ToArray();
        for (var i = 0; i < benefitLocators.Length; i++)
        {
            // Spare locators are hidden: with 7 locators and 5 nodes, the last two go.
            benefitLocators[i].GameObject.SetActive(i < nodes.Length);
            if (i >= nodes.Length)
                continue;
            // With nodes 1 to 5, a streak of 3, last = 2 and a next index of 4, nodes 0 and 1 are
            // OBTAINED, node 2 is CURRENT and the rest are LOCKED.
            var state = i < last ? PowerStreakProgressionNodeState.OBTAINED
                : sync.GetCurrentStreakCount >= nodes[i] && i < sync.GetNextProgressNodeIndex() ? PowerStreakProgressionNodeState.CURRENT
                : PowerStreakProgressionNodeState.LOCKED;
            var node = Instantiate(benefitPrefab!, benefitLocators[i], false).GetComponent<PowerStreakProgressionNodeView>()!;
            node.SetStreakNode($"{nodes[i]}");
            // When cards stack, a node already reached names all the held cards, a later one just
            // its own. cards[i] relies on there being a benefit for each node.
            node.InitNodeView(cards[i], held, state, string.Join(", ", (config.StackPowerUps && i <= last ? held : [cards[i]]).Select(static card => card.GetLocalizedName())));
        }
    }
}

/// <summary>A card to be won, or all those that the player has.</summary>
public class PowerStreakProgressionNodeView : Component
{
    public GameObject? locked;
    public GameObject? current;
    public Label? streakNodeText;
    public PowerStreakBenefitView[] benefitViews = [];
    public PowerStreakBenefitView[] obtainedBenefitViews = [];
    public Animator? anim;
    public string unlockAnim = "";

    /// <summary>Says what the cards are called.</summary>
    public InfoBubbleUICaller? names;

    public void SetStreakNode(string streakNoText) => streakNodeText.OrNull()?.Text = streakNoText;

    public void InitNodeView(BenefitCfg benefit, BenefitCfg[] obtained, PowerStreakProgressionNodeState nodeState, string benefitNameText)
    {
        foreach (var view in benefitViews)
            view.InitBenefitView(benefit.benefitType, false);
        names!.bubbleText = benefitNameText;
        // Slots beyond the held cards are switched off. Cards beyond the slots are not shown, so
        // the prefab needs enough of them.
        for (var i = 0; i < obtainedBenefitViews.Length; i++)
        {
            obtainedBenefitViews[i].GameObject.SetActive(i < obtained.Length);
            if (i < obtained.Length)
                obtainedBenefitViews[i].InitBenefitView(obtained[i].benefitType, false);
        }
        // Last, so that the cards are in place before the unlock animation starts.
        SetNodeState(nodeState);
    }

    /// <summary>Wired to a tap on the cards. The hub covers the bubbles of the map.</summary>
    public void ShowNames() => names!.ShowBubbleInfoWithNewLayer(GetComponentInParent<Canvas>()?.SortingLayer ?? "", null);

    public void SetNodeState(PowerStreakProgressionNodeState nodeState)
    {
        // Comes before the animation, since an animator on an inactive object doesn't play.
        GameObject.SetActive(nodeState != PowerStreakProgressionNodeState.OBTAINED);
        locked.OrNull()?.SetActive(nodeState == PowerStreakProgressionNodeState.LOCKED);
        current.OrNull()?.SetActive(nodeState == PowerStreakProgressionNodeState.CURRENT);
        if (nodeState == PowerStreakProgressionNodeState.CURRENT)
            AnimatorHelper.PlayAnimation(anim, unlockAnim);
    }
}
