namespace Veylorn;

/// <summary>The favor that the player's characters have gathered, by source character.</summary>
public sealed class daCharaFavorLv
{
    readonly MasterList<CharaFavorParameter> _favors = new(favor => favor.src_cid);

    public const int MAX_LEVEL = 99999;
    public const int HEART_ICON_CHANGE_LEVEL_01 = 10;
    public const int HEART_ICON_CHANGE_LEVEL_02 = 100;
    public const int HEART_ICON_CHANGE_LEVEL_03 = 1000;
    /// <summary>The levels that open the three home motions of a character.</summary>
    public const int VIGNETTE_LV1 = 10;
    public const int VIGNETTE_LV2 = 20;
    public const int VIGNETTE_LV3 = 30;

    public CharaFavorParameter[]? charaFavorList => _favors.Rows;

    public void Clear() => _favors.Clear();

    public void Replace(CharaFavorParameter?[]? data)
    {
        _favors.Clear();
        if (data is { Length: > 0 })
            _favors.Publish([.. data.OfType<CharaFavorParameter>()]);
    }

    /// <summary>Drops what the server sent for variants: their source carries the favor.</summary>
    public void RemoveNotSrcCidElement() => _favors.Publish(_favors.Rows?.Where(IsSource).ToArray());

    static bool IsSource(CharaFavorParameter favor) => DataManager.chara.getSrcOrOwnCharaId(favor.src_cid) == favor.src_cid;

    /// <summary>Merges a batch; entries of variants are left out.</summary>
    public void AddData(daCharaFavorLv_J? batch)
    {
        var added = new List<CharaFavorParameter>();
        foreach (var favor in (batch?.data ?? []).OfType<CharaFavorParameter>().Where(IsSource))
            if (!SetCharaFavorVal(favor.src_cid, favor.val, favor.lv))
                added.Add(favor);
        if (added.Count > 0)
            _favors.Publish([.. _favors.Rows ?? [], .. added]);
    }

    public bool SetCharaFavorVal(int src_cid, int val, int lv)
    {
        if (_favors.Find(src_cid) is not { } favor)
            return false;
        (favor.val, favor.lv) = (val, lv);
        return true;
    }

    public int getSrcCid(int cid) => DataManager.chara.getSrcOrOwnCharaId(cid);

    public int GetCharaFavorLevel(int cid) => subGetCharaFavorLevel(getSrcCid(cid));
    public int getCharaFavorVal(int cid) => subGetCharaFavorVal(getSrcCid(cid));
    public int GetCharaFavorLv(int cid, bool useNewOnly = false) => subGetCharaFavorLv(getSrcCid(cid), useNewOnly);

    public int subGetCharaFavorLevel(int srcCid) => _favors.Find(srcCid)?.lv ?? 0;
    public int subGetCharaFavorVal(int srcCid) => _favors.Find(srcCid)?.val ?? 0;

    /// <summary>The server's level, or the one that the points are worth unless only the server's counts.</summary>
    public int subGetCharaFavorLv(int srcCid, bool useNewOnly) =>
        _favors.Find(srcCid) is { } favor ? LevelOf(favor, useNewOnly) : 0;

    public int GetTotalFavorLv() => _favors.Rows?.Sum(favor => LevelOf(favor, useNewOnly: false)) ?? 0;

    static int LevelOf(CharaFavorParameter favor, bool useNewOnly) =>
        favor.lv > 0 || useNewOnly ? Math.Max(favor.lv, 0) : CalcFavorLv(favor.val);

    /// <summary>The level that so many points reach, at most 999.</summary>
    public static int CalcFavorLv(int favorPt) => CharaFavorLvTable.LevelOf(favorPt);

    /// <summary>What a favor level adds to attack and HP.</summary>
    public static void CalcStatusUp(bool isVer3Chara, int favorLv, out int addAtk, out int addHp) =>
        addAtk = addHp = CharaFavorStatusTable.BonusOf(favorLv);

    public static void GetStatusUpMaxVal(bool isVer3Chara, out int maxAddAtk, out int maxAddHp) =>
        CalcStatusUp(isVer3Chara, int.MaxValue, out maxAddAtk, out maxAddHp);

    public static bool IsAndOverHeartIconChangeLevel01(int favor) => favor >= HEART_ICON_CHANGE_LEVEL_01;
    public static bool IsAndOverHeartIconChangeLevel02(int favor) => favor >= HEART_ICON_CHANGE_LEVEL_02;
    public static bool IsAndOverHeartIconChangeLevel03(int favor) => favor >= HEART_ICON_CHANGE_LEVEL_03;
}
