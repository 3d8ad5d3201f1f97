using System.Collections;
using static EventHubCardType;

// The card of each entry.
public abstract partial class EventHubBaseController<ViewType>
{
    protected virtual IEnumerator CreateAndInitEventHubCardView(CardCreationEntry entry)
    {
        var view = _view!;
        switch (entry.CardType)
        {
            case DozodUVez:
                Invite(view.CreateDozodUVezEventCardView(), entry);
                break;
            case Bingo:
                Invite(view.CreateBingoEventCardView(), entry);
                break;
            case BingoV2:
                Invite(view.CreateBingoV2EventCardView(), entry);
                break;
            case PowerStreak:
                Invite(view.CreatePowerStreakEventCardView(), entry);
                break;
            case PickYourEvent_OptIn:
                Invite(entry.OptInConfig!.IsScavengerHuntV2() ? view.CreateScanvengerHuntV2CardView() : view.CreateSimpleQuestCardView(), entry);
                break;
            case RankedEvent_OptIn:
                Invite(view.CreateRankedEventCardView(), entry);
                break;
            case SequentialEvent_OptIn:
                Invite(view.CreateSequentialEventCardView(entry.LayoutKey), entry);
                break;
            case SimpleQuest_Progress:
                GoOn(view.CreateSimpleQuestCardView(), entry);
                break;
            case ScavengerHuntV2_Progress:
                GoOn(view.CreateScanvengerHuntV2CardView(), entry);
                break;
            case RankedEvent_Progress:
                GoOn(view.CreateRankedEventCardView(), entry);
                break;
            case SequentialEvent_Progress:
                GoOn(view.CreateSequentialEventCardView(entry.LayoutKey), entry);
                break;
            case MultiplierEvent:
                Show(view.CreateMultiplierEventCardView(), entry);
                break;
            case LuckyZuv:
                Show(view.CreateLuckyZuvCardView(), entry);
                break;
            case StarBonus:
                Show(view.CreateStarBonusCardView(entry.EventCardVersion), entry);
                break;
            case CardBackSelector:
                Show(view.CreateCardBackSelectorCardView(), entry);
                break;
            case EndOfWorldLeaderboard:
                Show(view.CreateEndOfWorldLeaderboardCardView(), entry);
                break;
            case EndOfWorldLeaderboardTeaser:
                Show(view.CreateEndOfWorldLeaderboardTeaserCardView(), entry);
                break;
            case ChainedEvents:
                entry.CurrentCardView = view.CreateChainedEventCardView();
                entry.CurrentCardView?.InitAutoOptInForChainedEvent(entry.OptInConfig!);
                break;
            default:
                HOKU.Error("EventHubBaseView::CreateEventHubCardView does not support info1!!!!!", HOKU.Topic.EVENT_HUB, entry.CardType.ToString());
                break;
        }
        yield break;
    }

    private void Invite(IHubOptInCardView? card, CardCreationEntry entry)
    {
        entry.CurrentCardView = card;
        card?.InitOptInForEvent(entry.OptInConfig!, _view!);
    }

    private void GoOn(IHubOptInCardView? card, CardCreationEntry entry)
    {
        entry.CurrentCardView = card;
        card?.InitEventInProgress(entry.ProgressConfig!, _view!, false);
    }

    private void Show(INonGoalCardView? card, CardCreationEntry entry)
    {
        entry.CurrentCardView = card;
        card?.InitView(_view!);
    }
}
