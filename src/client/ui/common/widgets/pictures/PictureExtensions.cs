namespace Veylorn;

static class PictureExtensions
{
    /// <summary>Shows a picture; the one that is there already is not set anew.</summary>
    public static void ShowNew(this Picture picture, Texture? texture)
    {
        if (texture is null || picture.Texture?.Name != texture.Name)
            picture.Texture = texture;
        picture.Object.Active = true;
    }
}
