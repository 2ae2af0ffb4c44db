namespace ZazovaZido;

// The list of the cards that don't play.
public sealed partial class TeamManagement
{
    public required SceneObject CollectionParent;
    public required Template ContainerTemplate;

    /// <summary>Its toggles stand in the order of <see cref="PlayerFilter"/>.</summary>
    public required ToggleGroup FilterGroup;
    public ScrollRectEnsureVisible? AutoScroller;

    PlayerFilter _selectedFilter;

    List<DragDropPlayerContainer> Containers => CollectionParent.AllBelow<DragDropPlayerContainer>(includeInactive: true);

    public Toggle FilterToggle(PlayerFilter filter) => FilterGroup.Toggles[(int)filter];

    public void FilterFor(PlayerPosition position) => FilterToggle(FilterOf(position)).IsOn = true;

    public void OnPlayerFilterChanged(Toggle toggle)
    {
        if (toggle.Group is not { } group) return;
        if (toggle.IsOn) _selectedFilter = (PlayerFilter)group.IndexOf(toggle);
        else if (group.ActiveToggles is [])
        {
            _selectedFilter = PlayerFilter.All;
            FilterToggle(PlayerFilter.All).Set(true, notify: false);
        }
        FilterPlayerList(_selectedFilter);
        ScrollView.Around(CollectionParent)?.ScrollToTop();
    }

    public void OnShowPlayersTab(bool show)
    {
        if (show) SortCollectionPlayers();
    }

    /// <summary>Puts the best card first again, in the containers that there are.</summary>
    public void SortCollectionPlayers()
    {
        // Under a card in the player's hand, its place would get another.
        if (Club is not { } club || DragItem.Owner.ActiveSelf) return;
        SortCards(club);
        var containers = Containers;
        if (containers.Count != club.Cards.Count)
        {
            Log.Info("Can't refresh Player Collection if there are a different number of players in the list "
                + "than there are in the franchise.");
            return;
        }
        foreach (var (container, card) in containers.Zip(club.Cards))
        {
            if (container.Card?.Position.IsGoalie() == card.Position.IsGoalie()) container.PlayerView!.SetPlayer(card);
            else container.Fill(TemplateFor(card.Position), card, _cardFacing, animated: true);
        }
        FilterPlayerList(_selectedFilter);
    }

    static void SortCards(Franchise club)
    {
        PlayerCard[] sorted = [.. club.Cards.OrderByDescending(card => card.GetSortValue())];
        club.Cards.Clear();
        club.Cards.AddRange(sorted);
    }

    static PlayerFilter FilterOf(PlayerPosition position) =>
        position.IsDefence() ? PlayerFilter.Defence : position.IsGoalie() ? PlayerFilter.Goalie : PlayerFilter.Offence;

    void PopulateCollection(Franchise club)
    {
        foreach (var old in Containers) old.Owner.DestroyNow();
        SortCards(club);
        foreach (var card in club.Cards)
        {
            var container = ContainerTemplate.Copy(CollectionParent).Get<DragDropPlayerContainer>()!;
            container.Fill(TemplateFor(card.Position), card, _cardFacing, animated: true);
        }
        FilterPlayerList(_selectedFilter);
    }

    void FilterPlayerList(PlayerFilter filter)
    {
        foreach (var container in Containers)
            container.Owner.SetActive(filter == PlayerFilter.All || FilterOf(container.Card!.Position) == filter);
    }

    void CheckAndShowNewPlayers()
    {
        if (MenuNavigation.LastOperation == MenuNavigation.NavigationType.Backwards) return;
        if (Club?.HasNewPlayers() != true || !HasFired(TutorialConstants.kSwappedPlayers)) return;

        CollectionTabToggle.IsOn = true;
        FilterToggle(PlayerFilter.All).IsOn = true;
        ShowExtensionAtOnce();
        var containers = Containers;
        int index = containers.FindIndex(container => container.Card!.JustAdded);
        if (AutoScroller is null || index < 0) return;
        Log.Info($"Player is {containers[index].Card!.FullName} at index {index}");
        Run(ScrollTo(AutoScroller, containers[index]));
    }

    static IEnumerator<Wait> ScrollTo(ScrollRectEnsureVisible scroller, DragDropPlayerContainer container)
    {
        yield return Wait.NextFrame;
        if (!container.IsDestroyed) scroller.CenterOnItem(container.Owner.Rect, abortIfNotScrolling: true);
    }
}
