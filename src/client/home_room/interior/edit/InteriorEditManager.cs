/*
 * Runs the editing of a room as a state machine held in _editMode. SetEnable opens and closes it,
 * SetSelectInterior picks a piece, TouchMoveMode remembers where it stood, the ChangePosition
 * methods shift it, and TouchInteriorSet or TouchInteriorSelectStop ends the move. ShowMenu then
 * brings the panel and the guides into line with the mode. OnFrame ends two waiting states by
 * itself: the first frame after opening, and a change of goods that has run through. The panel may
 * be absent, but the room must exist, since Room is read without a check.
 */
using static Veylorn.InteriorEditManager.InteriorEditMode;
using static Veylorn.InteriorUserData;

namespace Veylorn;

/// <summary>Lets the player select, move, turn and store pieces. A piece is never left where it may not stand.</summary>
public sealed partial class InteriorEditManager : Component
{
    /// <summary>The first one lasts a frame, so that the tap on a button is not also one into the room.</summary>
    public enum InteriorEditMode : byte { ChangeEditModeWait, NoSelect, Select, Move, FirstSettingLoadWait, FirstSettingMove, ChangeChara }

    static InteriorEditManager? _instance;

    [Ui] SceneObject _selectCubeObject;

    HeadquartersMainPanel? _mainPanel;
    InteriorEditMode _editMode = NoSelect;
    Routine? _routineChangeChara;
    bool _isEditMode;

    public static InteriorEditManager? Instance => _instance ? _instance : null;

    public SceneObject SelectCubeObject => _selectCubeObject;
    /// <summary>
    /// A piece that converts to false reads as null, so patterns and ?. take it for no selection.
    /// </summary>
    public InteriorObject? SelectInterior { get => field ? field : null; private set; }

    /// <summary>Where the selected piece stood when its move began.</summary>
    public InteriorUserDataInterior? PositoinBackup { get; private set; }

    /// <summary>The layout's text as the server has it; a room that still reads so needs no saving.</summary>
    public string StartRoomUserData { get; set; } = "";

    /// <summary>
    /// The panel holds the value: without one it reads false and setting it has no effect.
    /// </summary>
    public bool EnableBackKey
    {
        get => _mainPanel is { EnableBackKey: true };
        set => _mainPanel?.EnableBackKey = value;
    }

    public bool IsMoveMode => _editMode is Move or FirstSettingMove;
    public bool IsInteriorLoading => _editMode is FirstSettingLoadWait or ChangeChara;
    public bool IsSelectMode => _editMode == Select;
    public bool IsNoSelectMode => _editMode == NoSelect;

    static InteriorManager Room => InteriorManager.Instance!;

    public void Initialize(HeadquartersMainPanel? panel) => _mainPanel = panel;
    /// <summary>
    /// _isEditMode is set as soon as the editor opens; this stays false until OnFrame has replaced
    /// the waiting mode by NoSelect.
    /// </summary>
    public bool GetEnable() => _isEditMode && _editMode != ChangeEditModeWait;
    public void SetModeChangeEditModeWait() => _editMode = ChangeEditModeWait;

    public void SetEnable(bool enable)
    {
        if (enable == _isEditMode)
            return;
        if (enable)
        {
            if (!_initZoneMesh)
                ResetZoneMesh();
            _editMode = ChangeEditModeWait;
        }
        else
        {
            if (IsMoveMode)
                TouchInteriorSet();
            Deselect();
            Room.DestroyAllSelectCube();
        }
        // Changed last: Deselect works through SetSelectInterior, which does nothing once this is
        // false, so the selection and its cube would stay.
        _isEditMode = enable;
    }

    public void SetSelectInterior(InteriorObject? piece)
    {
        if (!_isEditMode || _editMode is ChangeEditModeWait or ChangeChara)
            return;
        SelectInterior?.DestroySelectCube();
        (SelectInterior, PositoinBackup, _editMode) = (piece, null, piece ? Select : NoSelect);
        ShowMenu();
        _mainPanel?.SetSelectInteriorText(SelectInterior?.GetInteriorName() ?? "");
        if (!piece)
            return;
        ShowActions(piece);
        piece.CreateSelectCube();
        Room.ChangeSelectColor(piece);
    }

    /// <summary>
    /// The start is kept as a clone, apart from the piece's own entry, so that MoveBack can still
    /// find it after the piece has moved.
    /// </summary>
    public void TouchMoveMode()
    {
        if (_editMode != Select || Movable() is not { } piece)
            return;
        (_editMode, PositoinBackup) = (Move, piece.Entry.Clone());
        ShowMenu();
    }

    /// <summary>Sets the piece down. If it may not stand there it goes back to where it came from, or into storage; false then.</summary>
    public bool TouchInteriorSet()
    {
        if (Movable() is not { } piece)
            return false;
        // Three places are tried in order: where the piece is, where it started, and storage.
        // Without a PositoinBackup, MoveBack gives false and the piece is stored at once. True can
        // therefore also mean that the piece went back to its start.
        if (!Room.UpdateInteriorSetting(piece) && !(MoveBack(piece) && Room.UpdateInteriorSetting(piece)))
        {
            TouchInteriorStorage();
            return false;
        }
        Room.InteriorLastInsert(piece);
        (_editMode, PositoinBackup) = (Select, null);
        ShowMenu();
        return true;
    }

    public void TouchInteriorSelectStop()
    {
        if (_editMode == FirstSettingMove)
            TouchInteriorStorage();
        else if (Movable() is { } piece)
        {
            // In Select mode there is no backup, so MoveBack does nothing and the piece is merely
            // deselected.
            MoveBack(piece);
            Deselect();
        }
    }

    public void TouchInteriorStorage()
    {
        if (SelectInterior is { } piece)
            Room.DeleteInteriorRoom(piece);
        Deselect();
    }

    public void TouchInteriorRotation()
    {
        if (Movable() is not { } piece)
            return;
        Room.CalcInteriorFloorNextRotaton(piece);
        Room.ChangeSelectColor(piece);
    }

    /// <summary>
    /// Movable may give null, which the type patterns further on turn into no move at all.
    /// </summary>
    public void ChangePositionSelectInteriorOnFloor((int X, int Y) cell, bool isAnim) => ChangePositionInteriorOnFloor(Movable(), cell, isAnim);
    public void ChangePositionSelectInteriorOnWall(int i, InteriorPlace wall, bool isAnim) => ChangePositionInteriorOnWall(Movable(), i, wall, isAnim);

    /// <summary>A wall piece goes to the wall beside that cell, if there is one.</summary>
    public void ChangePositionInteriorOnFloor(InteriorObject? piece, (int X, int Y) cell, bool isAnim)
    {
        // A negative index from GetFloorByWallPlace counts as no wall beside the cell, and a wall
        // piece then stays where it is.
        if (piece is { IsFloorInteriorType: true })
            ChangePosition(piece, cell, InteriorPlace.OnFloor, isAnim);
        else if (Room.GetFloorByWallPlace(cell) is (>= 0 and var i, var wall))
            ChangePositionInteriorOnWall(piece, i, wall, isAnim);
    }

    public void ChangePositionInteriorOnWall(InteriorObject? piece, int i, InteriorPlace wall, bool isAnim)
    {
        // Along a wall only X counts: place 7 becomes the cell (7, 0).
        if (piece is { IsWallInteriorType: true })
            ChangePosition(piece, (i, 0), wall, isAnim);
    }

    public void TouchChangeChara()
    {
        if (SelectInterior is { IsCharaGoodsInterior: true } piece)
            ChangeGoods(piece.GoodsSelectDialog());
    }

    /// <summary>These three answer whether the attribute is set now.</summary>
    public bool TouchChangeForm() => SelectInterior is { IsChangeFormGoods: true } piece && ChangeGoods(piece.GoodsChangeForm()) && piece.IsInteriorChangeForm;
    /// <summary>
    /// False also comes back when the piece has no such attribute or ChangeGoods refuses, so it
    /// does not prove that the attribute was switched off.
    /// </summary>
    public bool TouchInvisible() => SelectInterior is { IsInvisibleGoods: true } piece && ChangeGoods(piece.GoodsInvisible()) && piece.IsInteriorInvisible;
    public bool TouchSingle() => SelectInterior is { IsSinglePortraitGoods: true } piece && ChangeGoods(piece.GoodsSinglePortrait()) && piece.IsInteriorSinglePortrait;

    protected override void OnCreate() => _instance = this;

    protected override void OnFrame()
    {
        updateMeshColor();
        SelectInterior?.UpdataSelectCubeColor();
        if (_editMode == ChangeEditModeWait)
            _editMode = NoSelect;
        else if (_editMode == ChangeChara && _routineChangeChara is { IsDone: true })
        {
            // Select must be set first, as SetSelectInterior ignores calls in ChangeChara.
            // Selecting the same piece again refreshes its name, buttons and cube; if the piece is
            // gone, the mode ends as NoSelect.
            _editMode = Select;
            SetSelectInterior(SelectInterior);
        }
    }

    /// <summary>The selected piece, unless it is the rug, which can only be laid and stored.</summary>
    InteriorObject? Movable()
    {
        // With no piece left to act on, the mode also falls back to NoSelect, so merely asking can
        // change the state.
        if (!SelectInterior)
            Deselect();
        return SelectInterior is { IsRugInteriorType: false } piece ? piece : null;
    }

    void Deselect()
    {
        // The mode goes first, because SetSelectInterior ignores calls in ChangeEditModeWait and
        // ChangeChara.
        _editMode = NoSelect;
        SetSelectInterior(null);
    }

    bool MoveBack(InteriorObject piece)
    {
        if (PositoinBackup is not { } start)
            return false;
        // The place is restored along with cell and turn, so a wall piece returns to the wall it
        // came from.
        Room.SetAnimationInteriorPositionRotation(piece, start.x, start.y, start.rot, start.pl);
        return true;
    }

    static void ChangePosition(InteriorObject piece, (int X, int Y) cell, InteriorPlace place, bool isAnim)
    {
        Room.SetInteriorPosition(piece, cell.X, cell.Y, place, isAnim);
        Room.ChangeSelectColor(piece);
    }

    /// <summary>False while the piece is being moved or changed.</summary>
    bool ChangeGoods(IEnumerator change)
    {
        if (_editMode != Select)
            return false;
        _editMode = ChangeChara;
        // An earlier routine may still be running here, since Deselect leaves ChangeChara without
        // stopping it.
        _routineChangeChara?.Stop();
        _routineChangeChara = StartRoutine(Steps());
        return true;

        IEnumerator Steps()
        {
            // The progress icon is hidden only when the change has run to its end; the routine is
            // then done and OnFrame returns to Select.
            yield return change;
            SequenceManager.ShowProgressIcon(false);
        }
    }

    /// <summary>The panel's buttons and the guides, as the mode wants them.</summary>
    void ShowMenu()
    {
        // Stands before the check for a panel, so that the guides follow the mode even without
        // one.
        ChangeZoneMesh(IsMoveMode);
        if (_mainPanel is not { } panel)
            return;
        // Move passes true, true, false, false; Select passes true, false, false, true.
        panel.EnableSelectInterior(_editMode != NoSelect, _editMode == Move, _editMode == FirstSettingMove, _editMode == Select);
        if (IsMoveMode)
        {
            panel.StartDownAnimInteriorMenu();
            panel.ChangeInteriorModeTitleInstallation();
            panel.SetButtonEnable_InteriorTurn(SelectInterior is { IsWallInteriorType: false });
        }
        else
        {
            panel.StartUpAnimInteriorMenu();
            panel.ChangeInteriorModeTitleInterior();
        }
    }

    void ShowActions(InteriorObject piece)
    {
        if (_mainPanel is not { } panel)
            return;
        panel.EnableInteriorMoveButton(!piece.IsRugInteriorType);
        panel.EnableInteriorChangeCharaButtonObject(piece.IsCharaGoodsInterior);
        panel.EnableInteriorChangeFormButtonObject(piece.IsChangeFormGoods, piece.IsInteriorChangeForm);
        panel.EnableInteriorInvisibleButtonObject(piece.IsInvisibleGoods, piece.IsInteriorInvisible);
        panel.EnableInteriorSinglePortraitButtonObject(piece.IsSinglePortraitGoods, piece.IsInteriorSinglePortrait);
        // Comes last, after the calls above have told the panel which buttons this piece needs.
        panel.RepositionButton();
    }
}
