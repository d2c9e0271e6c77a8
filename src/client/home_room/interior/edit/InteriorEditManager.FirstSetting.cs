/*
 * Takes an item from storage into the room. InteriorFirstSetting starts a single routine, which
 * goes by the group's type either to TakeOutPiece, where the new piece ends up selected for
 * moving, or to Exchange, which swaps a design or rug and can bring the last one back. Both load
 * the model first and then call Furnish for the character and sounds. _editMode carries the
 * outcome: if it still says FirstSettingLoadWait at the end, no piece is in the player's hand.
 */
using static Veylorn.CharaGoodsInteriorBase;
using static Veylorn.HeadquartersInteriorLoader;
using static Veylorn.InteriorDefine;
using static Veylorn.InteriorUserData;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// What comes out of storage: a piece is handed to the player, a design or a rug takes the place of the last one.
public sealed partial class InteriorEditManager
{
    const int NamesInQuestion = 3;

    /// <summary>
    /// LoadDesign passes its callbacks to the wall loader in this order, so another order would put
    /// the models into the wrong slots.
    /// </summary>
    static readonly InteriorPlace[] WallParts = [InteriorPlace.LeftWall, InteriorPlace.RightWall, InteriorPlace.CenterWall];

    Routine? _interiorLoadRoutine;

    public void InteriorFirstSetting(int groupId, int variationId)
    {
        if (!_isEditMode)
            return;
        Deselect();
        if (DataManager.headquartersInterior.GetInterior(groupId, variationId) is not { } info)
            return;
        _editMode = InteriorEditMode.FirstSettingLoadWait;
        // Two loads at once would share _editMode and the back key, so the running one is stopped
        // first.
        _interiorLoadRoutine?.Stop();
        _interiorLoadRoutine = StartRoutine(subInteriorFirstSetting(info));
    }

    /// <summary>
    /// The answer is dropped, but the routine still waits until the dialog has one.
    /// </summary>
    public static IEnumerator MessageDialog(string message) => Ask(message, "OK", "", null);

    IEnumerator subInteriorFirstSetting(HeadquartersInteriorInfo info)
    {
        SequenceManager.ShowProgressIcon(true);
        EnableBackKey = false;
        var kind = DataManager.headquartersInterior.GetInteriorGroup(info.group_id)?.type;
        // This range relies on the order of the members of SetType. A missing group gives null,
        // which matches neither pattern and ends in the log.
        if (kind is >= SetType.FloorSet and <= SetType.WallThickSet)
            yield return TakeOutPiece(info);
        else if (kind is SetType.WallDesign or SetType.FloorDesign or SetType.FloorRug)
            yield return Exchange(info, kind switch { SetType.WallDesign => WallParts, SetType.FloorDesign => [InteriorPlace.Floor], _ => [InteriorPlace.Rug] });
        else
            DebugUtils.LogError(kind is null ? $"GroupID not found. - {info.group_id}" : $"Interior Undefined Group Type - {kind}");
        // Only a piece that was handed over has changed the mode by now. After an exchange, a
        // failed load or a refused character the edit is closed here.
        if (_editMode == InteriorEditMode.FirstSettingLoadWait)
            Deselect();
        SequenceManager.ShowProgressIcon(false);
        EnableBackKey = true;
    }

    IEnumerator TakeOutPiece(HeadquartersInteriorInfo info)
    {
        InteriorObject? piece = null;
        yield return HeadquartersInteriorLoad(info.group_id, info.variation_id, (ids, asset) => piece = Room.CreateInteriorFromStorage(ids, asset, info));
        // The load's callback sets the piece; if it made none, the mode stays as it was and the
        // caller cleans up.
        if (piece is null)
            yield break;
        Room.PostRoomLoad();
        yield return Furnish([piece]);
        if (piece.GoodsError == LoadError.kOK)
        {
            SetSelectInterior(piece);
            _editMode = InteriorEditMode.FirstSettingMove;
            ShowMenu();
            yield break;
        }
        // A piece whose choice of character failed does not stay in the room. Its error then picks
        // the message.
        Room.DeleteInteriorRoom(piece);
        yield return MessageDialog(piece.GoodsError switch
        {
            LoadError.kNoSelectChara => "沒有能夠選擇的聖靈卡。",
            LoadError.kCancel => "已刪除。",
            _ => "發生錯誤，無法放置室內裝飾品。",
        });
    }

    /// <summary>The last design comes back when the player chooses nobody for the new one, or would rather keep what it pushes out.</summary>
    IEnumerator Exchange(HeadquartersInteriorInfo info, InteriorPlace[] parts)
    {
        var before = Room.Design(parts[0]);
        // The gimmicks' state has to be in the entry before the design is replaced, because a
        // return to it is built from that entry.
        before?.Entry.UpdateGimmickSaveData();
        // All parts get the same new entry, so the three walls share one.
        yield return LoadDesign(info, new InteriorUserDataInterior().SetData(info), parts);
        var made = parts.Select(Room.Design).OfType<InteriorObject>().ToList();
        yield return Furnish(made);
        var isKept = made.TrueForAll(static part => part.GoodsError == LoadError.kOK);
        // This call only asks what would no longer fit; the one with checkOnly false acts on it,
        // once the player has agreed. If a character is missing there is no question, as the
        // design goes back anyway.
        if (isKept && Room.CheckSettingInterior(checkOnly: true) is { Count: > 0 } pushedOut)
            yield return InteriorSettingYesNo(info, pushedOut, answer => isKept = answer);
        if (isKept)
        {
            Room.CheckSettingInterior(checkOnly: false);
            yield break;
        }
        SequenceManager.ShowProgressIcon(true);
        // There was nothing before, so taking the new parts away restores the room.
        if (before is null)
        {
            made.ForEach(Room.DeleteInteriorRoom);
            yield break;
        }
        // The replaced object still holds its info and entry, and these suffice to build it again.
        // Its character is then loaded from the entry without asking the player, which is why
        // Furnish is not used here.
        yield return LoadDesign(before.Info, before.Entry, parts);
        foreach (var part in parts.Select(Room.Design).OfType<InteriorObject>())
            yield return part.GoodsGimmickBundleLoadStart();
    }

    IEnumerator LoadDesign(HeadquartersInteriorInfo info, InteriorUserDataInterior entry, InteriorPlace[] parts)
    {
        // One callback for each part, at the same index as in parts; each remembers the slot that
        // it has to fill.
        Loaded[] make = [.. parts.Select<InteriorPlace, Loaded>(part => (_, asset) => Room.subFinishLoadFloorWall(part, asset, info, entry))];
        yield return parts[0] switch
        {
            InteriorPlace.Rug => HeadquartersRugLoad(info.group_id, info.variation_id, make[0]),
            InteriorPlace.Floor => HeadquartersFloorLoad(info.group_id, info.variation_id, make[0]),
            _ => HeadquartersWallLoad(info.group_id, info.variation_id, make[0], make[1], make[2]),
        };
        // The slots have changed, so the grid is merged anew before PostRoomLoad, which builds the
        // height colliders from it.
        Room.RebuildBaseData();
        ResetZoneMesh();
        Room.PostRoomLoad();
    }

    /// <summary>Asks once whom the parts are to show, and loads their sounds.</summary>
    static IEnumerator Furnish(List<InteriorObject> parts)
    {
        foreach (var part in parts)
        {
            // The first wall's choice writes the character into the shared entry. The other two
            // then find a cid above 0 and load the same one without a dialog.
            if (part is { IsCharaGoodsInterior: true, Entry.cid: < 1 })
            {
                SequenceManager.ShowProgressIcon(false);
                yield return part.GoodsSelectDialog();
                yield return part.BundleInfo.ExecRequestBundleLoad();
            }
            else
                yield return part.GoodsGimmickBundleLoadStart();
        }
    }

    static IEnumerator InteriorSettingYesNo(HeadquartersInteriorInfo design, List<InteriorObject> pushedOut, Action<bool> answer)
    {
        var names = pushedOut.Select(static piece => piece.GetInteriorName() + "\n").Distinct().Take(NamesInQuestion).ToList();
        // The names are compared with the number of pieces: five pieces of two kinds show two
        // names and the total of 5, while three different pieces show three names and no total.
        var more = names.Count < pushedOut.Count ? $"等等，全部共{pushedOut.Count}個為對象。\n" : "";
        return Ask($"{red}{InteriorObject.NameOf(design)}{end}成功交換後，\n能夠自動整理放置於無法擺設區域的室內裝飾品。\n"
            + $"{green}{string.Concat(names)}{end}{more}確定要進行交換嗎？", "是", "否", answer);
    }

    static IEnumerator Ask(string message, string ok, string cancel, Action<bool>? answer)
    {
        SequenceManager.ShowProgressIcon(false);
        // Without a parent for the dialog the answer is not called, so the caller keeps the value
        // it had; in Exchange the new design then stays.
        if (SeqHeadquarters.Instance?.NullCommonDialog is not { } parent)
            yield break;
        bool? isYes = null;
        PanelCommonDialog.Ask(parent, message, yes => isYes = yes, ok, cancel, okSound: "SE_TOUCH", cancelSound: "SE_TOUCH");
        // The dialog answers through its callback, so the routine looks once a frame whether that
        // has come.
        while (isYes is null)
            yield return null;
        answer?.Invoke(isYes.Value);
    }
}
