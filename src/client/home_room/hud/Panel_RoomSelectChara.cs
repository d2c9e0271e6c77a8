/*
 * Fills the slots of a custom room with characters, where 0 stands for an empty slot. Initialize
 * loads the present residents; touching a slot runs a routine that opens the picker and writes the
 * choice back into that slot. Nothing leaves the panel until OK hands the whole list to the main
 * panel, and cancelling drops it.
 */
namespace Veylorn;

/// <summary>Lets the player say who lives in a custom room.</summary>
public sealed class Panel_RoomSelectChara : FadingPanel, IWindow
{
    /// <summary>
    /// Stands in the picker's list for a random choice and is replaced by a real id when taken.
    /// </summary>
    const int Anybody = -1;

    [Ui] CardResourceManager _cardResourceManager;
    [Ui] RoomSelectCharaItem[] _charaButtonList;
    [Ui] SceneObject _nullCharaSelectList, _nullPanelCharaSelect;

    HeadquartersMainPanel _parent;
    PanelV3FavoriteWindow? _selectWindow;
    int[] _lastSelectList = [];

    public void Initialize(int[]? charaList, HeadquartersMainPanel parent)
    {
        _parent = parent;
        foreach (var (index, slot) in _charaButtonList.Index())
        {
            slot.Initialize(this, _cardResourceManager, index);
            // A missing or short list leaves the remaining slots empty: with [7] the first slot
            // gets 7 and the others 0.
            slot.SetCharaId(charaList?.ElementAtOrDefault(index) ?? 0);
        }
    }

    public void OnTouchSelectChara(int index)
    {
        // One picker at a time, and none once the panel is fading out.
        if (_selectWindow || IsLeaving)
            return;
        Sfx.Play("SE_TOUCH");
        StartRoutine(ChangeChara_SelectRoomCharaDialog(_charaButtonList[index]));
    }

    /// <summary>Who has no affection to show.</summary>
    public static bool HideFavorite(int cid) => cid <= 0 || DataManager.chara.get(cid)?.IsBuddy() != false;

    protected override void OnFrame()
    {
        // While the picker is up, the back key must not cancel the panel beneath it.
        if (!_selectWindow && SequenceManager.PollBackButton(this))
            OnTouchCancel();
    }

    void OnTouchOK()
    {
        // The place in the array is the slot's place, and empty slots are passed on as 0.
        if (!IsLeaving)
            _parent.OnTouchSelectCharaOK(Array.ConvertAll(_charaButtonList, static slot => slot.GetCharaId()));
    }

    void OnTouchCancel()
    {
        if (!IsLeaving)
            _parent.OnTouchSelectCharaCancel();
    }

    IEnumerator ChangeChara_SelectRoomCharaDialog(RoomSelectCharaItem slot)
    {
        _nullPanelCharaSelect.Active = false;
        // The field is set before the picker is filled, because PostFilterSortList writes its
        // message through it.
        var picker = _selectWindow = HeadquartersManager.Create<PanelV3FavoriteWindow>("InteriorMode/Panel_GoodsCharaSelect_Window", _nullCharaSelectList);
        var candidates = CharaGoodsInteriorBase.DeleteNoCharaIcon(GetTargetCidList());
        picker.InitializeCustomRoonCharaSelect(_cardResourceManager, candidates, PostFilterSortList, HideFavorite, IsSelectChara, addZero: true);
        yield return HeadquartersManager.Until(done => picker.BringIn((cid, isCancelled) =>
        {
            // A random choice is drawn from those of the last filtered list who sit in no slot.
            // Cancelling leaves the slot as it was.
            if (!isCancelled)
                slot.SetCharaId(cid == Anybody && Unchosen() is { Length: > 0 } left ? left[Rng.Range(0, left.Length)] : cid);
            done();
        }));
        picker.Object.Destroy();
        _nullPanelCharaSelect.Active = true;
    }

    static int[] GetTargetCidList() => [.. DataManager.user.player?.ownedCard ?? []];

    bool IsSelectChara(int cid) => cid > 0 && Array.Exists(_charaButtonList, slot => slot.GetCharaId() == cid);
    int[] Unchosen() => Array.FindAll(_lastSelectList, cid => !IsSelectChara(cid));

    /// <summary>Chance is offered only where it has a choice.</summary>
    int[] PostFilterSortList(int[] list)
    {
        // Kept without the random entry, so that the draw keeps to the filter the player has set.
        _lastSelectList = list;
        // The message is for a filter that leaves nobody. A player who owns no characters does not
        // get it.
        if (list.Length == 0 && GetTargetCidList().Length > 0)
            _selectWindow?.SetExMessage("未發現該角色。");
        else
            _selectWindow?.EnableExMessage(false);
        // With [3, 5, 8] and 5 already in a slot, two are left and the random entry goes in front.
        // With [5, 8] one is left and the list stays as it is.
        return Unchosen().Length > 1 ? [Anybody, .. list] : list;
    }
}
