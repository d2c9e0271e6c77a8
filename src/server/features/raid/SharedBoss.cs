namespace Veylorn.Server;

/// <summary>A boss that the player fights together with others. Their blows follow from the clock alone, so a request that only reads sees the same ones.</summary>
public sealed class SharedBoss
{
    const int BlowSeconds = 60, Bystanders = 3, StrengthForCombo = 2, MostStrength = 100, CombosForMana = 10, MostMana = 5;

    public sealed class Score
    {
        public int uid, combo;
        public long damage;
    }

    public int id, finder, eneid, lv, hpMax, ends;
    public bool isAnger, isCalled;
    /// <summary>It never falls: <see cref="hpMax"/> is only what one battle can take.</summary>
    public bool isEndless;
    public List<Score> scores = [];
    /// <summary>When each of the others strikes next.</summary>
    public SortedDictionary<int, int> allies = [];

    public long Damage() => scores.Sum(score => score.damage);
    public int Hp() => isEndless ? hpMax : (int)(hpMax - Damage());
    public bool IsDown() => Hp() <= 0;
    public bool IsOver(int now) => IsDown() || now > ends;
    public int Combo() => isAnger ? scores.Sum(score => score.combo) : 0;

    /// <summary>Percent by which the combo raises everybody's attack.</summary>
    public int Strength() => Math.Min(Combo() * StrengthForCombo, MostStrength);
    public int Mana() => Math.Min(Combo() / CombosForMana, MostMana);
    public Score? ScoreOf(int uid) => scores.Find(score => score.uid == uid);

    public void Strike(int uid, long damage)
    {
        var dealt = Math.Clamp(damage, 0, Hp());
        if (ScoreOf(uid) is not { } score)
            scores.Add(score = new() { uid = uid });
        score.damage += dealt;
        score.combo++;
    }

    /// <summary>The player's own battle. Its noise brings strangers to a raging boss; nobody comes before it, so the finder is always the first.</summary>
    public void TakeResult(Call call)
    {
        Strike(call.Uid, call.Int("damage"));
        if (isAnger)
            foreach (var uid in call.World.People.Keys.Except(call.Player.friends).Take(Bystanders))
                Join(uid, call.Now);
    }

    public void Join(int uid, int now) => allies.TryAdd(uid, now + BlowSeconds);

    /// <summary>Only friends hear a call.</summary>
    public void CallFriends(Call call, int most)
    {
        isCalled = true;
        foreach (var uid in call.All("fid").Select(uid => (int)uid).Intersect(call.Player.friends).Where(call.World.People.ContainsKey).Take(most))
            Join(uid, call.Now);
    }

    public void Advance(int now)
    {
        while (!IsDown() && allies.Count > 0 && allies.MinBy(ally => ally.Value) is var (uid, due) && due <= Math.Min(now, ends))
        {
            const double LeastShare = 0.008;
            Strike(uid, (long)(hpMax * LeastShare * (1 + new Random(id + uid + due).NextDouble())));
            allies[uid] = due + BlowSeconds;
        }
    }

    public void ComeNearer(int seconds)
    {
        ends -= seconds;
        foreach (var uid in allies.Keys.ToArray())
            allies[uid] -= seconds;
    }

    /// <summary>What both raids tell of a boss.</summary>
    public Dictionary<string, object> Tell(Call call, string comment) => new()
    {
        ["boss_id"] = id, ["discoverer"] = finder, ["discoverer_name"] = NameOf(call, finder), ["own"] = finder == call.Uid, ["boss_comment"] = comment,
        ["boss_param"] = new { lv, hp = Hp(), hpMax, boss_eneid = eneid, anger_flg = isAnger },
        ["attacker"] = Attackers(call), ["combo_num"] = Combo(), ["anger_strength"] = Strength(), ["anger_preset_mana_num"] = Mana(),
    };

    public object Attackers(Call call) => scores.Select(score => new { score.uid, name = NameOf(call, score.uid), score.damage, combo_cnt = score.combo }).ToList();

    static string NameOf(Call call, int uid) => uid == call.Uid ? call.Player.user.name : call.World.People.GetValueOrDefault(uid)?.name ?? "";
}
