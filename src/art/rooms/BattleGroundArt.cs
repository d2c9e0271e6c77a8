/*
 * Gives each numbered battlefield a place and an hour, and has Scenery paint them. Both picture
 * rules take the number from the requested name and look it up through GroundOf, so a battle field
 * and a town map with the same number show the same ground.
 */
namespace Veylorn.Art;

/// <summary>The fields on which battles are fought.</summary>
sealed class BattleGroundArt : ArtRoom
{
    /// <summary>By the field's number, from 1. Higher numbers begin again.</summary>
    static readonly (Place Place, Hour Hour)[] Grounds =
    [
        (Place.Forest, Hour.Day), (Place.Village, Hour.Day), (Place.Castle, Hour.Day), (Place.Bridge, Hour.Day), (Place.Harbor, Hour.Day),
        (Place.Harbor, Hour.Night), (Place.Ruins, Hour.Dusk), (Place.Tower, Hour.Night), (Place.Desert, Hour.Day), (Place.Forest, Hour.Dawn),
        (Place.Snow, Hour.Day), (Place.Cave, Hour.Day), (Place.Volcano, Hour.Day), (Place.SkyIsles, Hour.Day),
    ];

    /// <summary>
    /// Field 1 gives the first ground, and so do 0 and negative numbers; 15 gives 14 % 14 = 0, the
    /// first again.
    /// </summary>
    public static (Place Place, Hour Hour) GroundOf(int field) => Grounds[Math.Max(0, field - 1) % Grounds.Length];

    public override PictureRule[] Pictures =>
    [
        new("bg_battle_back_###", 1536, 1024, (ink, name, book) =>
        {
            var (place, hour) = GroundOf(name.Number);
            new Scenery(ink, place, hour).PaintField();
        }) { IsOpaque = true, Served = "Battle_BG: bg_battle_back_{001-014}" },
        new("Town_BattleMap####", 640, 360, (ink, name, book) =>
        {
            var (place, hour) = GroundOf(name.Number);
            new Scenery(ink, place, hour).Paint();
        }) { IsOpaque = true },
    ];
}
