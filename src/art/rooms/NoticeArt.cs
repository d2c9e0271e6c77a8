namespace Veylorn.Art;

/// <summary>The notices of the maps.</summary>
sealed class NoticeArt : ArtRoom
{
    public override SpriteRule[] Sprites => [new("Notice_Heart", 150, 150, 0, (i, n) => Motifs.Draw(i, "heart", Palette.Rose, 75, 75, 1.4f))];
}
