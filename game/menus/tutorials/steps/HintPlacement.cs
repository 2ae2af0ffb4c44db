namespace ZazovaZido;

/// <summary>Puts a hint, such as the pointing hand, over a box that lies elsewhere on its screen.</summary>
public static class HintPlacement
{
    extension(UiRect hint)
    {
        public void PutOver(UiRect target) => hint.PutBetween(target, target, share: 0);

        public void PutBetween(UiRect from, UiRect to, float share)
        {
            from.LayOutNow();
            to.LayOutNow();
            hint.LayOutNow();
            hint.MoveToScreenPoint(Vector2.Lerp(from.ScreenCenter, to.ScreenCenter, share));
        }
    }
}
