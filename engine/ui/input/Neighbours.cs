namespace Blueline.Engine;

/// <summary>Picks, by their places on the screen, the widget to which the selection goes.</summary>
static class Neighbours
{
    /// <summary>How much more a step aside counts than a step ahead, and how much the middles count among equals.</summary>
    const float AsideWeight = 3, MiddleWeight = 0.05f;

    /// <summary>Of those that are not scrolled out of view; if all are, the first.</summary>
    public static Widget Nearest(Vector2 place, List<Widget> candidates)
    {
        var best = candidates[0];
        float least = float.PositiveInfinity;
        foreach (var candidate in candidates)
        {
            float distance = Vector2.Distance(Place(candidate).Center, place);
            if (!(distance < least) || IsHiddenInAnotherList(candidate, own: null)) continue;
            best = candidate;
            least = distance;
        }
        return best;
    }

    /// <summary>A list is gone through to its end before it is left, and is entered at something that can be seen.</summary>
    public static Widget? Towards(Vector2 way, Widget from, List<Widget> candidates)
    {
        var list = ScrollView.Around(from.Owner);
        while (true)
        {
            var found = Ahead(way, Place(from), candidates, list);
            if (found is not null || list is null) return found;
            list = ScrollView.Around(list.Owner);
        }
    }

    /// <summary>
    /// The one that would be met first on coming in from beyond the opposite edge; the far end of a list only if that is in line.
    /// </summary>
    public static Widget? AtOtherEnd(Vector2 way, Widget from, List<Widget> candidates)
    {
        var start = Place(from);
        float behind = 0;
        foreach (var candidate in candidates)
            behind = MathF.Max(behind, Vector2.Dot(start.Center - Place(candidate).Center, way));
        var shift = -way * (behind + World.Current.ScreenSize.Length());
        var found = Best(way, Rect.Between(start.Min + shift, start.Max + shift), candidates, null, mustBeSeen: false);
        return found == from ? null : found;
    }

    /// <summary>
    /// To the left and right, whoever stands in the same row comes before whoever is nearer on another; but not in a list with
    /// a whole column between, as on a map.
    /// </summary>
    static Widget? Ahead(Vector2 way, Rect start, List<Widget> candidates, ScrollView? within)
    {
        var nearest = Best(way, start, candidates, within, mustBeSeen: true);
        if (nearest is null || way.X == 0) return nearest;
        var inRow = Best(way, start, candidates, within, mustBeSeen: true, inRow: true);
        return inRow is null || within is not null && LiesBefore(way, Place(nearest), Place(inRow)) ? nearest : inRow;
    }

    static bool LiesBefore(Vector2 way, Rect one, Rect other) =>
        Vector2.Dot(other.Center - one.Center, way) >= (one.Width + other.Width) / 2;

    static Widget? Best(
        Vector2 way, Rect start, List<Widget> candidates, ScrollView? within, bool mustBeSeen, bool inRow = false)
    {
        Widget? best = null;
        float least = float.PositiveInfinity;
        foreach (var candidate in candidates)
        {
            float cost = Cost(way, start, Place(candidate));
            if (!(cost < least) || within is not null && !candidate.Owner.IsAtOrBelow(within.Owner)) continue;
            if (inRow && GapAside(way, start, Place(candidate)) > 0) continue;
            bool mayBeHidden = !mustBeSeen && GapAside(way, start, Place(candidate)) == 0;
            if (!mayBeHidden && IsHiddenInAnotherList(candidate, within)) continue;
            best = candidate;
            least = cost;
        }
        return best;
    }

    public static bool IsScrolledAway(Widget widget) => IsHiddenInAnotherList(widget, own: null);

    static bool IsHiddenInAnotherList(Widget widget, ScrollView? own) =>
        ScrollView.Around(widget.Owner) is { } list && list != own && !list.Spans(Place(widget).Center);

    /// <summary>Endless for what does not lie that way: it must begin past the start's middle, and end past its edge.</summary>
    static float Cost(Vector2 way, Rect start, Rect end)
    {
        var along = Vector2.Abs(way);
        var offset = end.Center - start.Center;
        if (Vector2.Dot(offset, way) <= Vector2.Dot(Vector2.Max(start.Size, end.Size), along) / 2) return float.PositiveInfinity;
        return Vector2.Dot(Gap(start, end), along) + AsideWeight * GapAside(way, start, end) + MiddleWeight * offset.Length();
    }

    static float GapAside(Vector2 way, Rect start, Rect end) => Vector2.Dot(Gap(start, end), Vector2.One - Vector2.Abs(way));

    static Vector2 Gap(Rect start, Rect end) =>
        Vector2.Max(Vector2.Abs(end.Center - start.Center) - (start.Size + end.Size) / 2, Vector2.Zero);

    static Rect Place(Widget widget) => widget.PlaceForKeys;
}
