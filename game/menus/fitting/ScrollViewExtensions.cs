namespace ZazovaZido;

/// <summary>Brings things into the middle of a view whose content is pinned to its left edge and scrolls sideways.</summary>
public static class ScrollViewExtensions
{
    extension(ScrollView view)
    {
        /// <summary>The content's place that puts an item's pivot so far right of the middle, if its ends allow.</summary>
        public Vector2 PositionThatCentres(UiRect item, float offset = 0)
        {
            item.LayOutNow();
            float fromMiddle = view.Viewport.ScreenToLocal(item.LocalToScreen(Vector2.Zero)).X - view.Viewport.Bounds.Center.X;
            var position = view.Content.Position;
            return position with { X = Maths.Clamp(position.X - fromMiddle + offset, -view.Range.X, 0) };
        }

        /// <summary>The steps that take the content to a position, gently at both ends.</summary>
        public IEnumerator<Wait> FocusOnPositionAnimated(Vector2 end, float seconds)
        {
            var start = view.Content.Position;
            for (float elapsed = 0; elapsed < seconds; elapsed += Time.Delta)
            {
                view.Content.Position = Vector2.Lerp(start, end, Maths.SmoothStep(0, 1, elapsed / seconds));
                yield return Wait.NextFrame;
            }
            view.Content.Position = end;
        }
    }
}
