namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class animalSanctuary
    {
        public class get : Endpoint
        {
            public override string Url => "animal-sanctuary";

            public IEndpointExecutor<AnimalSanctuaryNetworkResponse> Get(string? userId) =>
                Getting<AnimalSanctuaryNetworkResponse>(new() { { "userId", userId } });
        }

        public class start_rescue : Endpoint
        {
            public override string Url => "animal-sanctuary/start-rescue-mission";

            public IEndpointExecutor<AnimalSanctuaryNetworkResponse> Post(string? sanctuaryId, string? userId, string? requestId) =>
                Posting<AnimalSanctuaryNetworkResponse>(new { sanctuaryId, userId, requestId });
        }

        public class purchase_animal : Endpoint
        {
            public override string Url => "animal-sanctuary/purchase-animal";

            public IEndpointExecutor<AnimalSanctuaryNetworkResponse> Post(string? sanctuaryId, string? userId, string? animalId,
                string? requestId) =>
                Posting<AnimalSanctuaryNetworkResponse>(new { animalId, sanctuaryId, userId, requestId });
        }

        public class collect_animal : Endpoint
        {
            public override string Url => "animal-sanctuary/collect-animal";

            public IEndpointExecutor<AnimalSanctuaryNetworkResponse> Post(string? sanctuaryId, string? userId, string? requestId) =>
                Posting<AnimalSanctuaryNetworkResponse>(new { userId, sanctuaryId, requestId });
        }

        public class feed_animal : Endpoint
        {
            public override string Url => "animal-sanctuary/feed";

            public IEndpointExecutor<AnimalSanctuaryNetworkResponse> Post(string? sanctuaryId, string? userId,
                IList<IAnimalSanctuaryFeedModel> feed, string? requestId) =>
                Posting<AnimalSanctuaryNetworkResponse>(new { sanctuaryId, userId, feed, requestId });
        }

        public class change_animal_name : Endpoint
        {
            public override string Url => "animal-sanctuary/change-animal-name";

            public IEndpointExecutor<AnimalSanctuaryNetworkResponse> Post(string? sanctuaryId, string? animalId, string? animalName,
                string? userId, string? requestId) =>
                Posting<AnimalSanctuaryNetworkResponse>(new { sanctuaryId, userId, animalId, animalName, requestId });
        }

        public class select_deco : Endpoint
        {
            public override string Url => "animal-sanctuary/select-deco";

            public IEndpointExecutor<AnimalSanctuaryNetworkResponse> Post(string? sanctuaryId, string? userId, string? habitatId,
                string? slotId, string? decoId, string? requestId) =>
                Posting<AnimalSanctuaryNetworkResponse>(new { sanctuaryId, userId, habitatId, slotId, decoId, requestId });
        }

        public class purchase_deco : Endpoint
        {
            public override string Url => "animal-sanctuary/purchase-deco";

            public IEndpointExecutor<AnimalSanctuaryNetworkResponse> Post(string? sanctuaryId, string? userId, string? habitatId,
                string? slotId, string? decoId, string? requestId) =>
                Posting<AnimalSanctuaryNetworkResponse>(new { sanctuaryId, userId, habitatId, slotId, decoId, requestId });
        }

        public class release_animal : Endpoint
        {
            public override string Url => "animal-sanctuary/release-animal";

            public IEndpointExecutor<AnimalSanctuaryNetworkResponse> Post(string? sanctuaryId, string? userId, string? habitatId,
                string? animalId, string? requestId) =>
                Posting<AnimalSanctuaryNetworkResponse>(new { sanctuaryId, userId, animalId, habitatId, requestId });
        }

        public class released_animals : Endpoint
        {
            public override string Url => "animal-sanctuary/released-animals";

            public IEndpointExecutor<AnimalSanctuaryReleasedAnimalsResponse> Get(string? sanctuaryId, string? userId, string? habitatId,
                string? requestId) => Getting<AnimalSanctuaryReleasedAnimalsResponse>(new()
            {
                { "sanctuaryId", sanctuaryId },
                { "userId", userId },
                { "habitatId", habitatId },
                { "requestId", requestId },
            });
        }

        public class get_inventory : Endpoint
        {
            public override string Url => "animal-sanctuary/inventory";

            public IEndpointExecutor<AnimalSanctuaryInventoryResponse> Get(string? sanctuaryId, string? userId,
                string? requestId) => Getting<AnimalSanctuaryInventoryResponse>(new()
            {
                { "userId", userId },
                { "sanctuaryId", sanctuaryId },
                { "requestId", requestId },
            });
        }

        public class update_inventory : Endpoint
        {
            public override string Url => "animal-sanctuary/inventory";

            public IEndpointExecutor<AnimalSanctuaryInventoryResponse> Post(string? sanctuaryId, string? userId, Dictionary<string,
                int> deltas, string? requestId, string? source) =>
                Posting<AnimalSanctuaryInventoryResponse>(new { sanctuaryId, userId, deltas, requestId, sourceId = source });
        }

        public class set_seen_rescue_animal_popup : Endpoint
        {
            public override string Url => "animal-sanctuary/set-seen-rescue-animal-popup";

            public IEndpointExecutor<AnimalSanctuaryNetworkResponse> Post(string? sanctuaryId, string? userId, string? missionId,
                bool seenRescuePopup, string? requestId) =>
                Posting<AnimalSanctuaryNetworkResponse>(new { sanctuaryId, userId, missionId, seenRescuePopup, requestId });
        }
    }
}
