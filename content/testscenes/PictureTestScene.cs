using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>Sets the player's own picture, and shows it beside those that other users of this computer have set.</summary>
static class PictureTestScene
{
    const int Others = 6;
    const float LeftWidth = 500, OwnSize = 360, OtherSize = 190;

    static readonly string[] Choices = ["Gunner", "Astronaut", "Caveman", "Dancer"];

    public static IEnumerable<SceneObject> Build()
    {
        // The game's cache looks for nobody else.
        ProfilePictureCache.Instance?.Owner.DestroyNow();
        var cache = ProfilePictures.Cache(lobby: Others);
        var own = Framed(cache.DefaultProfilePicture, out var mine);
        SceneObject[] frames = new SceneObject[Others];
        var others = new Image[Others];
        for (int i = 0; i < Others; i++) frames[i] = Framed(null, out others[i]);

        var left = Column(Gap.Medium,
            Headline("Yours"), own.Sized(OwnSize, OwnSize),
            Row(Gap.Small, [.. Choices.Select(Choice)]).High(56), Spacer()).Wide(LeftWidth);
        var right = Column(Gap.Medium, Headline("Others"), Grid(new(OtherSize), Gap.Medium, frames).Growing());
        return
        [
            New("Pictures", cache),
            Screen("Page", ScreenOrder.Menus, Backdrop("menu_backdrop"),
                MenuPage("PROFILE PICTURES", back: null, Row(Gap.Large, left, right.Growing()))),
            New("Own picture", new ProfilePictureTester { Images = [mine] }),
            New("Lobby pictures", new ProfilePictureTester { TestMyProfileImage = false, Images = others }),
        ];
    }

    static SceneObject Choice(string character) => PushButton(character, Blue, () =>
        ProfilePictureCache.Instance!.SetCurrentUserProfilePicture(
            ProfilePictures.Portrait(character), ProfilePictureCache.ProfilePictureSource.kChosenGameImage),
        TextSize.Body).Growing();

    static SceneObject Framed(Texture? picture, out Image image)
    {
        image = new() { KeepAspect = true, Sprite = picture is null ? null : new(picture) };
        return Panel("Frame", Box("Picture", image).Inset(Gap.Small));
    }
}
