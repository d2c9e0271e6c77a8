/*
 * Keeps the scene nodes of the open room, two for each of its seven parts: the model's own
 * dressing and the node for the player's things. FindNodes fills them when SetRoomBaseData is
 * given a room and empties them on Clear. Anchor and the three Enable methods work on what it
 * found. Hiding or showing a wall goes through EnableWall, which also tells the pieces on that
 * wall.
 */
using static Veylorn.InteriorUserData;

namespace Veylorn;

// The parts of the room's model: its own dressing, and the nodes under which the player's things hang.
public sealed partial class InteriorManager
{
    SceneObject? _roomItemFloor, _roomItemWallL, _roomItemWallR, _roomItemWallC, _roomItemOutsideL, _roomItemOutsideR, _roomItemOutsideC;
    SceneObject? _roomUserFloor, _roomUserWallL, _roomUserWallR, _roomUserWallC, _roomUserOutsideL, _roomUserOutsideR, _roomUserOutsideC;
    bool _enableLeftWall = true, _enableRightWall = true, _enableCenterWall = true;

    /// <summary>The camera hides the wall behind which it stands.</summary>
    public void EnableLeftWall(bool show) =>
        EnableWall(InteriorPlace.OnLeftWall, ref _enableLeftWall, show, _roomItemWallL, _roomItemOutsideL, _roomUserWallL, _roomUserOutsideL);

    public void EnableRightWall(bool show) =>
        EnableWall(InteriorPlace.OnRightWall, ref _enableRightWall, show, _roomItemWallR, _roomItemOutsideR, _roomUserWallR, _roomUserOutsideR);

    public void EnableCenterWall(bool show) =>
        EnableWall(InteriorPlace.OnCenterWall, ref _enableCenterWall, show, _roomItemWallC, _roomItemOutsideC, _roomUserWallC, _roomUserOutsideC);

    /// <summary>The node under which a design or a piece of that place hangs.</summary>
    public SceneObject? Anchor(InteriorPlace place) => OnWall(place) switch
    {
        InteriorPlace.OnLeftWall => _roomUserWallL,
        InteriorPlace.OnRightWall => _roomUserWallR,
        InteriorPlace.OnCenterWall => _roomUserWallC,
        _ => _roomUserFloor,
    };

    void FindNodes(SceneObject? model)
    {
        (_roomItemFloor, _roomUserFloor) = Both("Floor");
        (_roomItemWallL, _roomUserWallL) = Both("WallL");
        (_roomItemWallR, _roomUserWallR) = Both("WallR");
        (_roomItemWallC, _roomUserWallC) = Both("WallC");
        (_roomItemOutsideL, _roomUserOutsideL) = Both("OutsideL");
        (_roomItemOutsideR, _roomUserOutsideR) = Both("OutsideR");
        (_roomItemOutsideC, _roomUserOutsideC) = Both("OutsideC");
        // A new model starts with its walls shown. A flag left false by the last room would make
        // EnableWall skip the first call to hide that wall.
        _enableLeftWall = _enableRightWall = _enableCenterWall = true;

        (SceneObject?, SceneObject?) Both(string part) =>
            model is null ? default : (HeadquartersBaseData.searchNode(model, "Item_" + part), HeadquartersBaseData.searchNode(model, "User_" + part));
    }

    void EnableWall(InteriorPlace wall, ref bool isShown, bool show, params ReadOnlySpan<SceneObject?> parts)
    {
        // Nothing is sent or switched unless the state changes, so the same value may be passed
        // again and again.
        if (isShown == show)
            return;
        isShown = show;
        // The signal goes out before the nodes change, so on hiding the gimmicks hear of it while
        // their wall is still active.
        WallGimmickSendSignal(wall, show);
        foreach (var part in parts)
            part?.Active = show;
    }

    void WallGimmickSendSignal(InteriorPlace wall, bool show)
    {
        foreach (var piece in _interiorList.Where(piece => piece.Entry.pl == wall))
            piece.SendSignalGimmickEnable(show);
    }
}
