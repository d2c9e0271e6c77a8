/*
 * Loads nothing and answers null for any body texture.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class CharaTexManager : Component
{
    public void LoadBattleCharaTexture() { }
    public Texture? GetBodyTexture(int cid) => default;
}
