namespace ZazovaZido;

/// <summary>Makes the views of the club's cards.</summary>
public static class CardViews
{
    /// <param name="animated">It turns with the roster's other cards, and marks a new player.</param>
    public static PlayerCardView CardView(this Template template, SceneObject parent, bool animated = false)
    {
        var view = template.Copy(parent).Get<PlayerCardView>()!;
        view.SetAnimationEnabled(animated);
        return view;
    }

    /// <summary>Shows a card in the view that suits it, and hides the other. Without a card both are hidden.</summary>
    public static void ShowIn(this PlayerCard? card, PlayerCardView? skaterView, PlayerCardView? goalieView)
    {
        skaterView?.SetPlayer(card);
        goalieView?.SetPlayer(card);
        skaterView?.Owner.SetActive(card?.Position.IsGoalie() == false);
        goalieView?.Owner.SetActive(card?.Position.IsGoalie() == true);
    }
}
