/// <summary>What guests pay whose fruit was there when the bar closed, and the gift of the last one.</summary>
public sealed class MokuBarLeftPrizes(IMokuBarSyncData syncData, IMokuBarConfigWrapper config, IMokuBarCustomerSyncService customers,
    IMokuBarInventorySyncService inventory, MokuBarRewards rewards) : ILeftPrizes
{
    /// <summary>
    /// Worked out anew on each read and changes nothing by itself. Only running the returned
    /// callback records the payment; until then the same prize comes back.
    /// </summary>
    public LeftPrize? Next
    {
        get
        {
            if (syncData.GetCurrentActiveEvent() == null || config.GetActiveEventConfig() is not { } bar)
                return null;
            // Checked before expiry, because the final gift is due as soon as all are served, even
            // while the event still runs.
            if (rewards.AreAllCustomersRewarded())
                return rewards.IsFinalRewardPaid ? null : Of(bar.finalRewardId, rewards.NoteFinalRewardPaid);
            if (!syncData.HasCurrentEventExpired())
                return null;
            var (guests, fruit) = (customers.GetActiveCustomersConfigForEvent(), inventory.GetCurrentInventoryStorageAsMap());
            // One guest at a time, since all share the same fruit. Serving uses some up and may
            // seat a newcomer, so the next read judges afresh.
            var seat = guests.FindIndex(guest => Wishes.AreFulfilled(config.GetIngredientsConfigForRecipe(guest.recipeId), fruit));
            return seat < 0 ? null : Of(guests[seat].rewardId, () => Serve(guests, seat));

            LeftPrize Of(string reward, Action notePaid) => new("moku_bar_name", "rw_" + reward, MokuBarConfigWrapper.GAME_MODE_KEY, bar.eventId, notePaid);
        }
    }

    private void Serve(List<MokuBarCustomerConfig> guests, int seat)
    {
        // A map with a single entry is enough, as the seat is both its key and the index looked
        // up.
        inventory.DeductIngredientsFromInventoryForRecipeIndex(new() { [seat] = config.GetIngredientsConfigForRecipe(guests[seat].recipeId) }, seat);
        customers.RemoveRewardedCustomerAndReplaceWithNextInQueue(guests, seat, null);
    }
}
