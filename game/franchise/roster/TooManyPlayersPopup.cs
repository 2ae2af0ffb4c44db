/*
 * Lists the club's cards for sale in two groups and stays open until there is room for the rest.
 * Opening fills both lists and prepares dragging and the selling area. Each change of the squad
 * then updates the message, and the popup closes once the club no longer has too many players.
 */
namespace ZazovaZido;

/// <summary>Has cards sold until the club has room for all that are left.</summary>
public sealed class TooManyPlayersPopup : Component
{
    public required MenuNavigation MenuNavigation;
    public required Text SellPlayersMessage;

    /// <summary>For the cards that the club had, and for those that have just come from packs.</summary>
    public required SceneObject CollectionParent, PackParent;
    public required Template ContainerTemplate, PlayerTemplate, GoalieTemplate;
    public required DragPlayerHost DragItem;
    public required SellPlayerArea TradePlayerArea;

    static Franchise? Club => FranchiseTeamManager.Instance?.GetFranchise();

    protected override void WhenEnabled()
    {
        MenuNavigation.OnSquadChanged.Add(this, OnSquadChanged);
        RefreshMessage();
        // Initial cards are left out here. Provisional ones go to the other list, so no card
        // appears in both.
        Fill(CollectionParent, card => card.RarityType != Card.Rarity.Initial && !card.Provisional);
        Fill(PackParent, card => card.Provisional);
        DragItem.Prepare(PlayerTemplate, GoalieTemplate, animated: false);
        TradePlayerArea.Prepare(navigation: null, [CollectionParent, PackParent], PlayerTemplate, GoalieTemplate,
            animated: false);
    }

    protected override void WhenDisabled()
    {
        MenuNavigation.OnSquadChanged.Remove(this);
        DragItem.Retire();
    }

    void RefreshMessage()
    {
        // The subtraction binds before the ??, so a missing club gives 0. A club three cards over
        // the maximum gives 3.
        int tooMany = Club?.Cards.Count - Franchise.kMaximumCollectionPlayers ?? 0;
        SellPlayersMessage.Value = Localisation.Get("TooManyPlayers/SellMore").Replace("{num}", $"{tooMany}");
    }

    /// <summary>The weakest come first.</summary>
    void Fill(SceneObject list, Func<PlayerCard, bool> belongs)
    {
        // Destroying a child changes the list of children, so the loop runs over a copy.
        foreach (var old in list.Children.ToArray()) old.DestroyNow();
        foreach (var card in Club?.Cards.Where(belongs).OrderBy(card => card.GetSortValue()).ToArray() ?? [])
        {
            var container = ContainerTemplate.Copy(list).Get<DragDropPlayerContainer>()!;
            container.Fill(card.Position.IsGoalie() ? GoalieTemplate : PlayerTemplate, card);
        }
    }

    void OnSquadChanged()
    {
        RefreshMessage();
        // A missing club closes the popup too, since null is not true.
        if (Club?.HasTooManyPlayers() != true) MenuNavigation.PopupNavigateBack(closeAll: true);
    }
}
