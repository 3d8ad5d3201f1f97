public abstract partial class HubOptInCardView
{
    public virtual void SetEventInProgressImageObjectVisible(bool isVisible)
    {
        if (Has(Image, "SetEventInProgressImageObjectVisible() called with no Image"))
            Image!.ImageUI?.Enabled = isVisible;
    }

    public virtual void UpdateProgressImage(string imageUrl)
    {
        if (!Has(Image, "UpdateProgressImage() called with no image"))
            return;
        SetEventInProgressImageObjectVisible(true);
        Image!.DownloadImage(imageUrl);
    }

    public virtual void SetQuestChainBadgeVisibility(bool isVis)
    {
        if (Has(QuestChainBadge, "SetQuestChainBadgeVisibility() called with no QuestChainBadge"))
            QuestChainBadge!.ImageUI?.Enabled = isVis;
    }

    public virtual void UpdateQuestChain(string questChain, string imageUrl)
    {
        if (!Has(QuestChainBadge, "UpdateQuestChain() called with no QuestChainBadge"))
            return;
        this.questChain = questChain;
        QuestChainBadge!.DownloadImage(imageUrl);
    }

    public virtual bool IsInQuestChain(string questChain) => this.questChain != "" && this.questChain == questChain;

    public virtual void SetInfoButtonVisibility(bool isVisible) => InfoButton.OrNull()?.GameObject.SetActive(isVisible);

    public virtual void SetGoButtonVisibility(bool isVisible) => GoButton.OrNull()?.SetActive(isVisible);

    public virtual void SetDismissButtonVisibility(bool isVisible) => DismissButton.OrNull()?.SetActive(isVisible);

    public virtual void SetCollectButtonVisibility(bool isVisible) => CollectButton.OrNull()?.SetActive(isVisible);

    public virtual void SetContinueButtonVisibility(bool isVisible) => ContinueButton.OrNull()?.SetActive(isVisible);

    public virtual void SetTimerText(string text) => TimerText.OrNull()?.Text = text;

    public virtual void SetButtonGroupActive(bool isVisible) => AllButtons.OrNull()?.SetActive(isVisible);

    public virtual void PlayTransitionAnimation()
    {
        if (Has(Animator, "PlayTransitionAnimation() called with no Animator"))
            Animator!.Play("events_transition");
    }

    public virtual void TurnOnEventInProgressFx() => Array.ForEach(EventInProgressFx, static effect => effect.SetActive(true));

    public virtual void ShowInfoBubble(string text) => InfoButton.OrNull()?.ShowBubbleInfoWithText(text);

    public virtual void ShowChainedEventBadge(string imgUrl, (float X, float Y)? badgePositionTuple)
    {
        if (!chainedEventBadgeObj.Exists())
            return;
        chainedEventBadgeObj.SetActive(true);
        if (badgePositionTuple is var (x, y))
            chainedEventBadgeObj.RectTransform.AnchoredPosition = new Vector2(x, y);
        chainedEventBadgeImg.OrNull()?.ImageUI?.Enabled = true;
        chainedEventBadgeImg.OrNull()?.DownloadImage(imgUrl);
    }

    private static bool Has(EngineObject? part, string complaint)
    {
        if (!part.Exists())
            HOKU.Error(complaint, HOKU.Topic.SOLITAIRE_GAME);
        return part.Exists();
    }
}
