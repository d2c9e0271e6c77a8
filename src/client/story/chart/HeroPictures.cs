namespace Veylorn;

/// <summary>How the screens of the third story show its heroes.</summary>
static class HeroPictures
{
    /// <param name="charaId">0 for nobody.</param>
    public static void SetCharaFaceTexture(this Picture picture, int charaId)
    {
        picture.ShowBuiltIn(null);
        if (charaId > 0)
            picture.LoadTextureFromBundle("Trimmed_BustUp", CharaPicture.Face(charaId));
    }

    public static void ShowHeroSymbol(this Picture picture, int hero) => picture.ShowBuiltIn($"StoryChart/Story_Symbol_{hero + 1:D2}");
}
