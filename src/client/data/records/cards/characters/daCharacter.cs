namespace Veylorn;

/// <summary>Characters, the materials they grow with, and which of them are one and the same person.</summary>
public sealed partial class daCharacter
{
    readonly MasterList<charaParameter> _charainfo = new(row => row.cid), _abCharainfo = new(row => row.cid);
    readonly MasterList<charaReinParam> _chararein = new(row => row.id), _abChararein = new(row => row.id);
    readonly MasterList<charaLimitBreakParam> _charalb = new(row => row.id), _abCharalb = new(row => row.id);
    readonly MasterList<sameCharacter> _samechara = new(row => row.cid), _abSamechara = new(row => row.cid);
    readonly Lock _heroLock = new();

    int[]? _mainHeroIDList;

    public const string CharaWholeBundlePath = "Trimmed_Whole";
    public const string CharaWholeLongBundlePath = "Trimmed_WholeLong";

    /// <summary>Which characters lists and home hide until their release; null when the server sent none.</summary>
    public CharaTimingMaster? charaTiming { get; private set; }

    public charaParameter[]? charainfo => _charainfo.Rows;
    public charaReinParam[]? chararein => _chararein.Rows;
    public charaLimitBreakParam[]? charalb => _charalb.Rows;

    public charaParameter? get(int id) => _charainfo.Find(id) ?? _abCharainfo.Find(id);
    public charaReinParam? getReinforce(int id) => _chararein.Find(id) ?? _abChararein.Find(id);
    public charaLimitBreakParam? getLimitBreak(int id) => _charalb.Find(id) ?? _abCharalb.Find(id);

    /// <summary>The character that <paramref name="cid"/> is a variant of; -1 for no variant, and 0 when the server revoked the archive's link.</summary>
    public int getSrcCharaId(int cid) => FindLink(cid)?.src_cid ?? _abSamechara.Find(cid)?.src_cid ?? -1;

    /// <summary>The server's word on a variant; below 0 it has none.</summary>
    sameCharacter? FindLink(int cid) => _samechara.Find(cid) is { src_cid: >= 0 } link ? link : null;

    public int getSrcOrOwnCharaId(int cid)
    {
        var source = getSrcCharaId(cid);
        return source >= 1 ? source : cid;
    }

    /// <summary>The variants of a character: the server's in order, then those that only the archive knows.</summary>
    public List<int>? getListSrcID(int srcID)
    {
        if (_samechara.Rows is not { } links || _abSamechara.Rows is not [_, ..] archived)
            return null;
        return
        [
            .. links.Where(link => link.src_cid == srcID).Select(link => link.cid),
            .. archived.Where(link => link.src_cid == srcID && FindLink(link.cid) is null).Select(link => link.cid),
        ];
    }

    public bool IsVeylornMainHero(int cid) => _mainHeroIDList?.Contains(cid) ?? false;

    /// <summary>Whether two ids are one person: equal, or, on request, variants of one source.</summary>
    public bool IsSameCharacter(int cid1, int cid2, bool check_src_id)
    {
        if (cid1 < 1 || cid2 < 1)
            return false;
        if (cid1 == cid2 || !check_src_id)
            return cid1 == cid2;
        var (source1, source2) = (getSrcCharaId(cid1), getSrcCharaId(cid2));
        return source2 == cid1 || source1 == cid2 || source1 >= 1 && source1 == source2;
    }

    public int charainfoLength => _abCharainfo.Count + _charainfo.Count;

    /// <summary>Counts through the archive's rows, then the server's; a character of both comes twice.</summary>
    public charaParameter? charaInfoIndex(int index)
    {
        var archived = _abCharainfo.Rows ?? [];
        return index < archived.Length ? archived[index] : _charainfo.Rows?.ElementAtOrDefault(index - archived.Length);
    }

    /// <summary>Every character once; on request without those that the player shouldn't see, or hear, yet.</summary>
    public List<charaParameter> CreateAllCharaList(bool useHideFrameCheck = false, bool useHideTalkCheck = false)
    {
        var time = useHideFrameCheck || useHideTalkCheck ? DataManager.getServerTime() : 0;
        var player = DataManager.user.player;
        var rows = (_charainfo.Rows ?? []).Where(row => (!IsHidden(row.cid) || player?.IsOwnedCard(row.cid) == true) && !IsMute(row.cid));
        var archived = (_abCharainfo.Rows ?? []).Where(row => !IsHidden(row.cid) && !IsMute(row.cid));
        return [.. rows.Concat(archived).DistinctBy(row => row.cid)];

        bool IsHidden(int cid) => useHideFrameCheck && charaTiming?.IsHideFrame(cid, time) == true;
        bool IsMute(int cid) => useHideTalkCheck && charaTiming?.IsHideTalk(cid, time) == true;
    }

    public void clear()
    {
        _charainfo.Clear();
        _chararein.Clear();
        _charalb.Clear();
        _samechara.Clear();
        _mainHeroIDList = null;
    }

    public void clearAB()
    {
        _abCharainfo.Clear();
        _abChararein.Clear();
        _abCharalb.Clear();
        _abSamechara.Clear();
        _mainHeroIDList = null;
    }

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        Read(dic, _charainfo, _chararein, _charalb, _samechara);
        if (dic.ContainsKey("hidechara"))
            charaTiming = new(Json.ReadRows<CharaTiming>(dic, "hidechara"));
    }

    public void FromScriptableObject(VeylornArchiveData? archive)
    {
        if (archive is not null)
            Read(archive.mdCharacter, _abCharainfo, _abChararein, _abCharalb, _abSamechara);
    }

    void Read(
        Dictionary<string, object?> dic,
        MasterList<charaParameter> characters,
        MasterList<charaReinParam> reinforce,
        MasterList<charaLimitBreakParam> limitBreak,
        MasterList<sameCharacter> variants)
    {
        characters.Publish(Json.ReadRows<charaParameter>(dic, "charainfo"));
        reinforce.Publish(Json.ReadRows<charaReinParam>(dic, "chararein"));
        limitBreak.Publish(Json.ReadRows<charaLimitBreakParam>(dic, "charalb"));
        variants.Publish(Json.ReadRows<sameCharacter>(dic, "samechara"));

        // The server's table and the archive arrive on two threads; whichever is later sees both.
        lock (_heroLock)
        {
            if (getListSrcID(charaParameter.BASE_HERO_CID) is { } heroes)
                _mainHeroIDList = [.. heroes, charaParameter.BASE_HERO_CID];
        }
    }

    public static void GetCharaWholeBundleName(int charaId, out string path, out string fileName) =>
        (path, fileName) = (CharaWholeBundlePath, CharaPicture.Whole(charaId));

    public static void GetCharaWholeLongBundleName(int charaId, out string path, out string fileName) =>
        (path, fileName) = (CharaWholeLongBundlePath, CharaPicture.WholeLong(charaId));
}
