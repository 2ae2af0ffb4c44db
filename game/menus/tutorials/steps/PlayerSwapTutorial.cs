/*
 * Pairs the first card of the collection with the place in the line that has the same position,
 * and lets only those two be dragged. RunAction listens for the squad change that completes the
 * step and starts a looping hand hint between the two. ReverseUIActions ends the hint through a
 * flag that the routine checks, and makes all the containers draggable again.
 */
namespace ZazovaZido;

/// <summary>A step of the roster that waits for a change of the squad, while a hand shows how a card is dragged.</summary>
public sealed class PlayerSwapTutorial : BaseTutorial
{
    public string[] EventsToSetOnSwap = [];
    public SceneObject? AnimatedObject;
    public string DownAnimation = "", UpAnimation = "";

    /// <summary>The seconds for which the hand presses, moves, rests and is away.</summary>
    public float DownTime, MoveTime, UpTime, ResetTime;

    /// <summary>The hint ends when this is shown.</summary>
    public SceneObject? AnimationStopObject;
    public TeamManagement? ManagementMenu;

    Routine? hint;
    bool isStopped;

    bool AbortAnimation => isStopped || AnimationStopObject is { ActiveInHierarchy: true };

    List<DragDropPlayerContainer> Collection =>
        ManagementMenu?.CollectionParent.AllBelow<DragDropPlayerContainer>(includeInactive: true) ?? [];

    /// <summary>
    /// Places without a container stay in as null, so that each index still matches the lineup it
    /// is zipped with.
    /// </summary>
    DragDropPlayerContainer?[] Line =>
        [.. (ManagementMenu?.LineContainers ?? []).Select(slot => slot.Get<DragDropPlayerContainer>())];

    public override void RunAction()
    {
        BeginWaiting();
        if (MenuNavigation.Instance is { } navigation) Listen(navigation.OnSquadChanged, OnPlayersSwapped);
        isStopped = false;

        // The place that was chosen last may have filtered the card out of the list.
        var destination = Collection.FirstOrDefault();
        if (destination?.Card is { } card) ManagementMenu?.FilterFor(card.Position);

        var source = Line.Zip(PlayerConstants.kPlayer3ManLineup)
            .FirstOrDefault(slot => slot.Second == destination?.Card?.Position).First;
        AllowDragging(container => container == source || container == destination);
        // A second run would otherwise leave two routines moving the same hand.
        hint?.Stop();
        if (AnimatedObject is not null && source is not null && destination is not null)
            hint = Run(ShowAnimation(AnimatedObject, source.Owner.Rect, destination.Owner.Rect));
        base.RunAction();
    }

    public override void ReverseUIActions()
    {
        base.ReverseUIActions();
        // The routine reads this after its current wait, and from there it can only hide the hand,
        // not show it again.
        isStopped = true;
        AnimatedObject?.SetActive(false);
        AllowDragging(_ => true);
    }

    void OnPlayersSwapped() => Complete(EventsToSetOnSwap);

    void AllowDragging(Predicate<DragDropPlayerContainer> allowed)
    {
        foreach (var container in Collection.Concat(Line.OfType<DragDropPlayerContainer>()))
            container.SetDragDropEnabled(allowed(container));
    }

    IEnumerator<Wait> ShowAnimation(SceneObject hand, UiRect source, UiRect destination)
    {
        yield return Wait.NextFrame;
        while (!AbortAnimation)
        {
            hand.SetActive(true);
            hand.Rect.PutOver(source);
            if (DownAnimation != "") hand.Get<Animator>()?.Play(DownAnimation);
            yield return Wait.Seconds(DownTime);

            // The share grows from 0 and stays below 1: with a MoveTime of 0.5, 0.25 seconds give
            // 0.5. PutOver then closes the gap. A MoveTime of 0 skips the loop, so nothing is
            // divided by it.
            for (float elapsed = 0; elapsed < MoveTime && !AbortAnimation; elapsed += Time.Delta)
            {
                hand.Rect.PutBetween(source, destination, elapsed / MoveTime);
                yield return Wait.NextFrame;
            }
            if (AbortAnimation) break;
            hand.Rect.PutOver(destination);
            yield return Wait.Seconds(UpTime);

            hand.SetActive(false);
            yield return Wait.Seconds(ResetTime);
        }
        hand.SetActive(false);
    }
}
