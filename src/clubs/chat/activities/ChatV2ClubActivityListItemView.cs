/*
 * Fills a row of the club's news from a message slot, either at once through Setup or between two
 * fades, while the row can't be seen. Setup keeps the message, so that UpdateTimestamp can later
 * renew its age without a slot.
 */
using System.Collections;

/// <summary>A piece of news.</summary>
public class ChatV2ClubActivityListItemView : Component
{
    private const float FadeSeconds = 1;

    public Color color1 = Color.white;

    /// <summary>For every other row.</summary>
    public Color color2 = Color.white;
    public Image? bgImg;
    public CanvasGroup? fadeGrp;
    public Image? image;
    public Label? msgTxt;
    public Label? timestampTxt;

    private ChatMessageModel? _activity;
    private CoroutineHandle? fading;

    public void Setup(ChatV2MessageSlotModel slot)
    {
        if (_activity?.messageId != slot.Msg.messageId)
        {
            _activity = slot.Msg;
            msgTxt!.Text = ChatTexts.News(_activity);
            image!.Sprite = Services.Of<IChatV2CfgDBWrapper>().GetChatKindSpriteBySysType(_activity.sysType);
        }
        // The index counts from the oldest message, so newer arrivals don't recolour a row: 4
        // gives color1, 5 gives color2.
        bgImg!.Color = slot.index % 2 == 0 ? color1 : color2;
        UpdateTimestamp();
    }

    public void SetupWithFadeOutAndIn(ChatV2MessageSlotModel slot) => UpdateMgr.Inst.StartSequence(ref fading, GameObject, DoReplace(slot));

    public void UpdateTimestamp() => timestampTxt!.Text = ChatTexts.Age(_activity?.lastUpdate);

    private IEnumerator DoReplace(ChatV2MessageSlotModel slot)
    {
        yield return DoFade(1, 0);
        Setup(slot);
        yield return DoFade(0, 1);
    }

    private IEnumerator DoFade(float from, float to)
    {
        for (var time = 0f; time < FadeSeconds; time += Clock.Delta)
        {
            fadeGrp!.Alpha = float.Lerp(from, to, time / FadeSeconds);
            yield return null;
        }
        // The loop stops before time / FadeSeconds reaches 1, so the exact end value has to be set
        // here.
        fadeGrp!.Alpha = to;
    }
}
