/*
 * Creates the residents of a room from their ids, gives each a cell of the area and passes orders
 * on to one or all of them. CreateCharas and CreateCharaCustomRoom first clear the old residents
 * and initialise the area, then add the newcomers and wait until everybody has loaded. A
 * resident's Index is its place in _activeCharas; calls that take an index rely on that, so the
 * residents are renumbered when somebody leaves. A tap for a present is first noted, and carried
 * out when CheckItemActionIndexReserve is called.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Brings the residents into the room, and speaks to all of them at once.</summary>
public sealed partial class HeadquartersCharaManager : Component
{
    const string CharaLayer = "Player";

    [Ui] HeadquartersCharaArea _area;
    [Ui] HeadquartersCameraCtrl _cameraCtrl;
    [Ui] HeadquartersParameter _param;
    [Ui] SceneObject _nullCharaRoot;

    readonly List<HeadquartersChara> _activeCharas = [];
    readonly List<(Vector3 Top, Vector3 Chin)> _heads = [];
    HeadquartersChara? _lastTouchChara;

    /// <summary>Who was tapped for a present in this frame.</summary>
    int _ItemActionIndexReserve = -1;

    public HeadquartersCharaArea Area => _area;
    public HeadquartersParameter Param => _param;

    static HeadquartersHome Home => DataManager.headquarters.home;
    static InteriorManager Room => InteriorManager.Instance!;

    public static void PreLoadCharaModels()
    {
        // Passes motion 0, the character's own, as CreateChara does later, so that both ask for
        // the same motions.
        foreach (var chara in Known(Room.IsMainRoom ? Home.cid : Room.CustomRoomCharaList))
            HeadquartersCharaModel.PreLoadCharaModel(chara, 0);
    }

    public IEnumerator CreateCharas()
    {
        InitCommonCreateChars();
        var slots = Shuffled(0, Home.cid?.Length ?? 0);
        // CreateChara adds to the list, so its count is also the next unused slot. With cids [5,
        // 0, 9] and slots [2, 0, 1], resident 5 gets slot 2, the 0 is skipped, and 9 gets slot 0.
        foreach (var chara in Known(Home.cid))
            CreateChara(chara, _area.GetInitIndex(slots.Length, slots[_activeCharas.Count]));
        yield return Wait.For(IsLoadFinish);
    }

    /// <summary>Those for whom no cell is left stay outside.</summary>
    public IEnumerator CreateCharaCustomRoom(int[]? roomCharaList)
    {
        InitCommonCreateChars();
        // A negative cell means that there is no room. CreateChara marks the cell as taken before
        // the next one is asked for.
        foreach (var chara in Known(roomCharaList))
            if (_area.GetEnableIndexAllRoomArea() is >= 0 and var cell)
                CreateChara(chara, cell);
        yield return Wait.For(IsLoadFinish);
    }

    public void DestroyCharas()
    {
        _activeCharas.ForEach(Dismiss);
        _activeCharas.Clear();
        (_talk1Index, _talk2Data) = (-1, null);
    }

    public void End()
    {
        DestroyCharas();
        DestroyRoom();
    }

    /// <summary>
    /// True for an empty list too, so a room without residents doesn't keep the creating routines
    /// waiting.
    /// </summary>
    public bool IsLoadFinish() => _activeCharas.TrueForAll(static chara => chara.IsLoadFinish());
    public bool IsReady() => _activeCharas.TrueForAll(static chara => chara.IsReady());
    public bool CheckNowMembers() => Home.EqualMember([.. _activeCharas.Select(static chara => chara.Cid)]);

    public Camera GetCamera() => _cameraCtrl.GetCamera();
    public int GetActiveCharaNum() => _activeCharas.Count;
    public HeadquartersChara? GetChara(int cid) => _activeCharas.Find(chara => chara.Cid == cid);
    public HeadquartersChara? GetCharaFromIndex(int index) => index >= 0 && index < _activeCharas.Count ? _activeCharas[index] : null;
    public int GetCid(int index) => GetCharaFromIndex(index)?.Cid ?? -1;

    /// <summary>Where everybody else's head is on the screen. The list is filled anew for each who asks.</summary>
    public List<(Vector3 Top, Vector3 Chin)> GetOtherHeads(HeadquartersChara speaker)
    {
        _heads.Clear();
        foreach (var chara in _activeCharas)
            if (chara != speaker)
                _heads.Add(chara.HeadOnScreen);
        return _heads;
    }

    /// <summary>
    /// Lets a caller walk through the residents: with three of them 0 gives 1, 1 gives 2, and 2
    /// gives -1, the end.
    /// </summary>
    public int GetNextIndex(int index) => index + 1 < _activeCharas.Count ? index + 1 : -1;
    public Vector3 GetEffectStartPos(int index) => GetCharaFromIndex(index)?.GetEffectStartPos() ?? default;

    public void GotoStayCharas() => _activeCharas.ForEach(static chara => chara.GotoStay());
    public void StartActionCharas() => _activeCharas.ForEach(static chara => chara.StartAction());
    public void StopCharas() => _activeCharas.ForEach(static chara => chara.Stop());
    public void MoveCharas() => _activeCharas.ForEach(static chara => chara.Move());
    public void SetEnablePointerClickCharas(bool flag) => _activeCharas.ForEach(chara => chara.SetEnablePointerClick(flag));
    public void SetEnablePointerClickChara(bool flag, int index) => GetCharaFromIndex(index)?.SetEnablePointerClick(flag);

    public void SetActiveCharas(bool flag) =>
        _activeCharas.ForEach(chara => chara.SetActive(flag ? HeadquartersChara.ActiveType.Free : HeadquartersChara.ActiveType.NonAction));

    public void SetEnebleChara(bool enable)
    {
        // The residents are sent to stay while their root is still active, and just on the change
        // from shown to hidden.
        if (_nullCharaRoot.Active && !enable)
            GotoStayCharas();
        _nullCharaRoot.Active = enable;
    }

    public void SetLastTouchChara(HeadquartersChara chara) => _lastTouchChara = chara;
    public void SetLastTouchFloor((int X, int Y) cell) => _lastTouchChara?.TouchTargetPos = cell;

    /// <summary>Only a free cell can be had.</summary>
    public bool SetReserved(int index)
    {
        if (!_area.IsFree(index))
            return false;
        _area.SetReserved(index);
        return true;
    }

    public void ExecBelovedAction(int index)
    {
        if (SeqHeadquarters.Instance!.ExecBelovedAction(index))
            SetActiveCharas(false);
    }

    public void ExecItemPresentAction(int index, bool icon)
    {
        // Whoever is the subject of _talk2Data can't be chosen. Otherwise a tap on an icon
        // replaces an earlier choice, while another tap counts only if nothing is noted yet:
        // resident 1 without icon, then 2 by icon, leaves 2, and so does the reverse order.
        if (_talk2Data?.cid != GetCid(index) && (icon || _ItemActionIndexReserve < 0))
            _ItemActionIndexReserve = index;
    }

    public void CheckItemActionIndexReserve()
    {
        // The others stop only if the sequence accepts the present. The note is cleared either
        // way, so a refused tap isn't tried again.
        if (_ItemActionIndexReserve >= 0 && SeqHeadquarters.Instance!.ExecItemPresentAction(_ItemActionIndexReserve))
            StopCharas();
        _ItemActionIndexReserve = -1;
    }

    /// <summary>
    /// The index must be valid: this one reads the list directly and throws outside it.
    /// </summary>
    public void ExecBelovedActionChara(int index, int preLv, int newLv, Action callback) => _activeCharas[index].ExecBelovedAction(preLv, newLv, callback);
    public void ExecItemPresentActionChara(int index) => GetCharaFromIndex(index)?.ExecItemPresentAction();
    public void EndItemPresentActionChara(int index) => GetCharaFromIndex(index)?.EndItemPresentAction();

    /// <summary>After the furnishing: whoever stands in a piece, or heads for one, goes elsewhere, and leaves a custom room that has no cell left.</summary>
    public void ResetCharaPositionInInterior()
    {
        // Sized before anybody leaves, so each old Index used below still finds its slot.
        var slots = Shuffled(0, _activeCharas.Count);
        // FindAll returns a list of its own, which is why residents may be removed from
        // _activeCharas inside the loop.
        foreach (var chara in _activeCharas.FindAll(chara => _area.IsUnderInterior(chara.AreaIndex) || _area.IsUnderInterior(chara.TgtAreaIndex)))
        {
            // Both cells are given back before a new one is sought, or the resident's old claims
            // would still stand.
            _area.SetFree(chara.AreaIndex);
            _area.SetFree(chara.TgtAreaIndex);
            if ((Room.IsMainRoom ? _area.GetInitIndex(slots.Length, slots[chara.Index]) : _area.GetEnableIndexAllRoomArea()) is >= 0 and var cell)
            {
                Place(chara, cell);
                continue;
            }
            // Removal shifts the places of those behind, so the remembered _talk1Index no longer
            // holds.
            Dismiss(chara);
            _activeCharas.Remove(chara);
            _talk1Index = -1;
        }
        // Restores Index as the place in the list: when 1 of 0, 1, 2 has left, the former 2
        // becomes 1. It waits until after the loop, which still needs the old numbers.
        foreach (var (index, chara) in _activeCharas.Index())
            chara.Index = index;
    }

    void InitCommonCreateChars()
    {
        // DestroyCharas leaves the area's marks alone, so the area is initialised after it and
        // before cells are handed out.
        DestroyCharas();
        _area.Init();
    }

    void CreateChara(charaParameter param, int cell)
    {
        var chara = HeadquartersManager.Create<HeadquartersChara>("HeadquartersChara", _nullCharaRoot);
        chara.Object.Name = $"Resident_{param.cid}";
        chara.Object.SetLayer(Layers.Of(CharaLayer));
        chara.CreateCharaModel(param, 0, CharaLayer);
        // The count is read before the resident is added, and so equals its coming place in the
        // list.
        chara.Init(this, param.cid, _activeCharas.Count, cell);
        _activeCharas.Add(chara);
        _area.SetExist(cell);
        if (SeqHeadquarters.HasBelovedAction(param.cid))
            chara.CreateBelovedIcon();
    }

    void Place(HeadquartersChara chara, int cell)
    {
        chara.ResetPosition(cell);
        _area.SetExist(cell);
    }

    /// <summary>
    /// Leaves the list as it is; the callers clear it or remove the resident themselves.
    /// </summary>
    static void Dismiss(HeadquartersChara chara)
    {
        chara.Destroy2D();
        chara.Object.Destroy();
    }

    /// <summary>
    /// A null array gives nobody; ids below 1 are dropped, and OfType drops those for which the
    /// lookup gives null.
    /// </summary>
    static IEnumerable<charaParameter> Known(int[]? cids) =>
        (cids ?? []).Where(static cid => cid > 0).Select(static cid => DataManager.chara.get(cid)).OfType<charaParameter>();

    static int[] Shuffled(int first, int count)
    {
        // Range throws on a negative count, hence the lower bound of 0.
        int[] numbers = [.. Enumerable.Range(first, Math.Max(0, count))];
        Rng.Shuffle(numbers);
        return numbers;
    }
}
