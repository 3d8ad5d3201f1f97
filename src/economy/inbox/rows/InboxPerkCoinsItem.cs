using System.Collections;
using System.Globalization;

/// <summary>Shows coins, and what the club's perks make of them.</summary>
public abstract class InboxPerkCoinsItem : InboxListItemChildUi
{
    private const float AnimatorPause = 0.1f;

    public Label? perkCoinAmountText;
    public Label? percentageText;
    public Animator? perkCoinAnim;
    public GameObject? collectedStamp;

    /// <summary>Only the latest request may wait for the animator.</summary>
    private string? _animGuid;

    public override void ResetListItem()
    {
        base.ResetListItem();
        _animGuid = null;
    }

    protected static string Number(long amount) => string.Format(CultureInfo.CurrentCulture, "{0:n0}", amount);

    /// <param name="share">What is added, as a part of the coins without it.</param>
    protected void ShowBonus(bool hasMore, long amount, float share)
    {
        perkCoinAmountText.OrNull()?.Text = Number(amount);
        percentageText.OrNull()?.Text = string.Format(CultureInfo.CurrentCulture, "+ {0:0%}", share);
        Switch(perkCoinAmountText, hasMore);
        _animGuid = Guid.NewGuid().ToString();
        UpdateMgr.Inst.StartSequence(GameObject, PlayAnim(hasMore ? "PerkBonus_free_coins_show" : "PerkBonus_free_coins_start", _animGuid));
    }

    private IEnumerator PlayAnim(string anim, string guid)
    {
        while (perkCoinAnim is { IsInitialised: false } && guid == _animGuid)
            yield return AnimatorPause;
        if (guid == _animGuid)
            perkCoinAnim.OrNull()?.Play(anim);
    }
}
