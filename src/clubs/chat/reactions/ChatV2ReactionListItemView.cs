using System.Globalization;
using static ChatCfgDBV2;

/// <summary>One kind of reaction to a message, and how many have given it.</summary>
public class ChatV2ReactionListItemView : Component
{
    public Animator? animator;
    public Image? image;
    public Label? countTxt;

    /// <summary>The player is one of them.</summary>
    public GameObject? highlightObj;

    private ChatV2ReactionView bar = null!;
    private ReactionKind _reactionType;

    /// <summary>The message's own list, so that it changes with the row.</summary>
    private List<string> _players = [];

    public bool IsSelected => _players.Contains(UserId);

    private static string UserId => Services.Of<IPlayerDataService>().UserId ?? "";

    public void Setup(ChatV2ReactionView bar, ReactionKind kind, List<string> players, bool withAnim)
    {
        (this.bar, _reactionType, _players) = (bar, kind, players);
        image!.Sprite = Services.Of<IChatV2CfgDBWrapper>().GetReactionSprite(kind);
        Refresh(withAnim ? "select_start" : "selected");
    }

    /// <summary>Answers how many there are then.</summary>
    public int IncreaseReaction()
    {
        if (!IsSelected)
            _players.Add(UserId);
        return Refresh("select_start");
    }

    public int DecreaseReaction()
    {
        _players.Remove(UserId);
        return Refresh("deselect_start");
    }

    /// <summary>Wired to itself.</summary>
    public void OnClickReaction() => bar.OnClickReactionIcon(_reactionType);

    private int Refresh(string state)
    {
        countTxt!.Text = _players.Count > 0 ? _players.Count.ToString(CultureInfo.InvariantCulture) : "";
        highlightObj!.SetActive(IsSelected);
        AnimatorHelper.PlayAnimation(animator, state, normalizedTime: 0);
        return _players.Count;
    }
}
