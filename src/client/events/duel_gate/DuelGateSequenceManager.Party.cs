/*
 * Holds the parties that can be shown and turns the current one into pictures, with one loader and
 * one texture for each member. CreateParty3DChara builds both arrays in party order, and
 * NowPanelCharaAdjust then places the pictures on the nodes of the open panel. A change of party
 * runs both, while a panel swap runs only the second. The uses of cached asset bundles are counted
 * here too.
 */
using static Veylorn.AssetBundleManager;

namespace Veylorn;

// The parties, and the pictures of their members' models.
public sealed partial class DuelGateSequenceManager
{
    [Ui] SceneObject _nullRoot3D, _nullFrontPanel, _nullCharaTexInitPos;

    readonly List<List<DuelGateStyleInfo>> _partyList = [];
    readonly Dictionary<AssetInfo, int> _dicDelGateDataCacheList = [];
    DuelGateCharaLoader[] _sdCharaArray = [];
    DuelGateCharaTexture2D[] _sdCharaTexArray = [];
    int _currentPartyIndex;

    public int GetPartyNum() => _partyList.Count;
    public int GetCurrentSelectPartyIndex() => _currentPartyIndex;
    public IReadOnlyList<DuelGateStyleInfo> GetPartyList(int index) => _partyList.ElementAtOrDefault(index) ?? [];
    public IReadOnlyList<DuelGateStyleInfo> GetCurrentPartyList() => GetPartyList(_currentPartyIndex);

    public void SetCurrentSelectParty(int index)
    {
        if (index == _currentPartyIndex)
            return;
        _currentPartyIndex = index;
        CreateParty3DChara();
        NowPanelCharaAdjust();
    }

    /// <summary>
    /// Counts the users of each asset: after two adds, the first release leaves 1, and the second
    /// reaches 0 and releases the object.
    /// </summary>
    public void AddBundleDataCacheData(AssetInfo info) => _dicDelGateDataCacheList[info] = _dicDelGateDataCacheList.GetValueOrDefault(info) + 1;

    public void ReleaseBundleDataCacheData(AssetInfo info)
    {
        if (_dicDelGateDataCacheList.ContainsKey(info))
        {
            _dicDelGateDataCacheList[info]--;
            if (_dicDelGateDataCacheList[info] <= 0)
                AssetBundleManager.Get().ReleaseObject(info);
        }
    }

    /// <summary>The main members of the formation that fights the gate's battle.</summary>
    static List<DuelGateStyleInfo> FightingParty()
    {
        var player = DataManager.user.player;
        // Keeps the formation's order but drops each idx without a matching card, so the party can
        // be shorter than mainForm.
        var cards = (player?.GetPartyForm(PartyIndex)?.mainForm ?? []).Select(idx => player!.card?.FirstOrDefault(card => card.idx == idx)).OfType<CardInfo>();
        List<DuelGateStyleInfo> party = [.. cards.Select(card => new DuelGateStyleInfo { ID = card.ID, lv = card.lv, skillid = card.skillid })];
        party.ForEach(member => member.Initialize());
        return party;
    }

    void CreateParty3DChara()
    {
        var outgoing = _sdCharaArray;
        Array.ForEach(outgoing, loader => loader.Object.Active = false);
        Array.ForEach(_sdCharaTexArray, picture => picture.Object.DestroyNow());
        _sdCharaArray = [.. GetCurrentPartyList().Select(CreateLoader)];
        _sdCharaTexArray = Array.ConvertAll(_sdCharaArray, CreatePicture);
        StartRoutine(Dismiss(outgoing));
    }

    DuelGateCharaLoader CreateLoader(DuelGateStyleInfo member, int place)
    {
        var loader = Resources.Instantiate<DuelGateCharaLoader>("2D/Prefab/DuelGate/Z_Etc/DuelGateCharaLoader", _nullRoot3D)!;
        loader.Initialize();
        // The models stand 5 units apart: places 0, 1 and 2 get x = -2, -7 and -12.
        loader.Object.LocalPosition = new(-5 * place - 2, 0, 5);
        loader.CharaLoadStart(member.ID);
        return loader;
    }

    DuelGateCharaTexture2D CreatePicture(DuelGateCharaLoader loader)
    {
        var picture = Resources.Instantiate<DuelGateCharaTexture2D>("2D/Prefab/DuelGate/Z_Etc/DuelGateCharaTexture", _nullFrontPanel)!;
        // The loader has only just begun to load, so it must offer its texture before the model is
        // there. The picture stays hidden until SetCharaSDTexturePosition places it.
        picture.Initialize(loader);
        (picture.Object.Position, picture.Texture.Texture, picture.Object.Active) = (_nullCharaTexInitPos.Position, loader.GetTexture(), false);
        return picture;
    }

    /// <summary>Only when the new ones have loaded, so that the files which both parties need stay in memory.</summary>
    IEnumerator Dismiss(DuelGateCharaLoader[] outgoing)
    {
        // The field is read anew at each check, so after another change of party this waits for
        // the newest loaders. An empty party passes at once.
        yield return Wait.For(() => Array.TrueForAll(_sdCharaArray, static loader => loader.IsFinishLoad));
        Array.ForEach(outgoing, loader => loader.Object.Destroy());
    }

    void NowPanelCharaAdjust()
    {
        // Without a panel nothing is placed. Swap calls this again once the new panel has
        // registered.
        if (_nowPanelScript)
            SetCharaSDTexturePosition(_nowPanelScript.Get2DCharaNode(), _nowPanelScript.IsCharaRandom());
    }

    void SetCharaSDTexturePosition(SceneObject[] nodes, bool randomFlag)
    {
        // A copy is shuffled, so the field stays in step with the loaders.
        var pictures = _sdCharaTexArray.ToArray();
        for (var swaps = randomFlag ? pictures.Length + pictures.Length / 2 : 0; swaps > 0; swaps--)
        {
            var a = Rng.Range(0, pictures.Length);
            // The offset keeps b apart from a when there are two or more pictures: of 5, a = 3
            // with an offset of 3 gives 6 % 5 = 1.
            var b = (a + Rng.Range(1, pictures.Length - 1)) % pictures.Length;
            (pictures[a], pictures[b]) = (pictures[b], pictures[a]);
        }
        foreach (var (i, picture) in pictures.Index())
        {
            picture.Object.Active = nodes.Length > 0;
            // Pictures beyond the last node wait at the initial position without the camera flag.
            // With no nodes at all, each one is hidden.
            picture.SetPosition((nodes.ElementAtOrDefault(i) ?? _nullCharaTexInitPos).Position, cameraFlag: i < nodes.Length);
        }
    }
}
