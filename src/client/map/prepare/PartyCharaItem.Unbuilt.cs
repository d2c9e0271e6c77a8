/*
 * Only logs that the check is unbuilt; portrait and marks stay as they are.
 */
namespace Veylorn;

public partial class PartyCharaItem : Component
{
    [Unbuilt("how a card suits the chosen vortex")]
    public static void CheckEventAbilityUzu(CardInfo card, SceneObject selectState, Picture portrait, SceneObject? uzuAppeal, SceneObject? eventMark, Sprite? baseSprite) =>
        Log.Unbuilt();
}
