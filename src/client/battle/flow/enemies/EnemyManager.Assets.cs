using static Veylorn.CharacterFactory;

namespace Veylorn;

// The enemies' files. A very long battle downloads all, but holds only those of ten waves at a time.
public sealed partial class EnemyManager
{
    const int _BattleWaveBlockNum = 10, LeastSplitWaves = 20;

    /// <summary>What each block of waves needs beyond the party's files; none in a battle that holds everything.</summary>
    List<cLoadRequestData>[] _listWaveAssetUse = [];
    int _heldBlock = -1;

    public List<cLoadRequestData> RequestAssetBundle(List<cLoadRequestData> party)
    {
        IsBossMode = Waves is [{ boss: true }, ..];
        var numbers = Enumerable.Range(0, Waves.Length);
        if (Waves.Length < LeastSplitWaves)
            return RequestWaves(numbers, isDownloadOnly: false);
        _listWaveAssetUse = [.. numbers.Chunk(_BattleWaveBlockNum).Select(block => Without(RequestWaves(block, isDownloadOnly: true), party))];
        return [.. _listWaveAssetUse.SelectMany(static block => block)];
    }

    /// <summary>Loads the first block, once all are on the device.</summary>
    public void divBattleLoad() => waveLoadRelease(0);

    /// <returns>Whether the wave needs files that must be waited for.</returns>
    public bool waveLoadRelease(int wave)
    {
        var block = wave / _BattleWaveBlockNum;
        if (block <= _heldBlock || block >= _listWaveAssetUse.Length)
            return false;
        var held = _heldBlock < 0 ? [] : _listWaveAssetUse[_heldBlock];
        _heldBlock = block;
        Release(Without(held, _listWaveAssetUse[block]));
        foreach (var file in Without(_listWaveAssetUse[block], held))
            AssetBundleManager.Get().LoadRequest(file._type, file._path, file._name);
        return AssetBundleManager.Get().isLoadRequestFile();
    }

    public void releaseAssetBundle()
    {
        Release(_listWaveAssetUse.ElementAtOrDefault(_heldBlock) ?? []);
        _listWaveAssetUse = [];
    }

    static List<cLoadRequestData> RequestWaves(IEnumerable<int> waves, bool isDownloadOnly)
    {
        var load = new CharacterLoad([], eCharaType.ENEMY, isCacheable: false, isDownloadOnly);
        var rare = BattleDataManager.GetRareEnemyList();
        foreach (var entry in waves.SelectMany(wave => Waves[wave].enemy.Concat(rare.ElementAtOrDefault(wave)?.enemy ?? [])))
            load.LoadCharacter(DataManager.chara.get(entry.eneid), new() { WaveAbilities = [entry.skill0, entry.skill1, entry.skill2, entry.skill3] });
        return load.Requests;
    }

    static List<cLoadRequestData> Without(List<cLoadRequestData> files, List<cLoadRequestData> others) =>
        [.. files.ExceptBy(getFullPathList(others), static file => file._fullPath)];

    static void Release(List<cLoadRequestData> files)
    {
        foreach (var file in files)
            AssetBundleManager.Get().ReleaseObject(file._type, file._path, file._name, bGC: false);
    }
}
