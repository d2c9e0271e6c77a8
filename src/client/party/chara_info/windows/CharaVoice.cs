/*
 * Turns a character's master data into the list of voices that the voice window offers. ListOf
 * collects the entry, skill, taught and union voices, adds heroic and affection voices for an own
 * card, then numbers and sorts them. The helpers mark a voice as locked by giving it an empty cue
 * along with a condition, so IsLocked and the label follow from that one value.
 */
using VoiceType = Veylorn.VoiceSelectWindow.VoiceType;

namespace Veylorn;

/// <summary>One of a character's voices, as the list offers it.</summary>
/// <param name="BundleName">The cue; empty while it is locked.</param>
/// <param name="Condition">What releases it.</param>
public sealed record CharaVoice(VoiceType Type, int Index, string? BundleName, string Condition = "")
{
    const string NumberTexts = "①②③④⑤⑥⑦⑧⑨";
    const int UnionTexts = 5;

    /// <summary>By type.</summary>
    static readonly (string Text, int SortKey)[] Kinds =
        [("登場", 0), ("必殺技", 10), ("傳授必殺", 40), ("親愛度", 60), ("最愛", 60), ("必殺技", 10), ("英雄技", 50), ("決戰號令", 20), ("決戰必殺", 30)];
    static readonly int[] VignetteLevels = [daCharaFavorLv.VIGNETTE_LV1, daCharaFavorLv.VIGNETTE_LV2, daCharaFavorLv.VIGNETTE_LV3];

    /// <summary>It shares its label with others.</summary>
    public bool IsNumber { get; init; }

    public bool IsLocked => string.IsNullOrEmpty(BundleName);
    /// <summary>
    /// The index counts from 0 and is clamped to the nine signs: index 0 gives ①, and index 8 or
    /// higher gives ⑨.
    /// </summary>
    public string Label => IsLocked ? "未解放" : IsNumber ? Kind.Text + NumberTexts[Math.Min(Index, NumberTexts.Length - 1)] : Kind.Text;
    public string ConditionText => Condition == "" ? "-" : $"條件：{Condition}";

    (string Text, int SortKey) Kind => Kinds[(int)Type];

    /// <summary>In the order of the buttons.</summary>
    /// <param name="isOwn">Voices that are earned are only listed for a card that the player can have earned them with.</param>
    public static CharaVoice[] ListOf(CardInfo card, charaParameter chara, IEnumerable<CharaDetailSkill.SkillVoice> skillVoices, bool isOwn)
    {
        List<CharaVoice> voices = [new(VoiceType.FirstTime, 0, chara.FirstVoice), new(VoiceType.NormalSkill, 0, chara.SkillVoice)];
        // Starts at 1 because the normal skill holds index 0 under the same label: with one extra
        // skill the two read 必殺技① and 必殺技②.
        var index = 1;
        // A cue that is already listed, such as the normal skill's own, is skipped and uses up no
        // number.
        foreach (var voice in skillVoices)
            if (Cue(chara, voice.id) is var cue && !voices.Exists(listed => listed.BundleName == cue))
                voices.Add(new(voice.isUnionOrder ? VoiceType.UnionOrder : VoiceType.ExtraSkill, index++, cue));
        if (chara.DenjuVoice != "")
            voices.Add(new(VoiceType.DenjuSkill, 0, chara.DenjuVoice));
        voices.AddRange(UnionVoices(chara));
        if (isOwn)
            voices.AddRange([.. HeroicVoices(card, chara), .. BelovedVoices(chara)]);
        // A voice is numbered only when another with the same text has a different index. The type
        // breaks ties of the sort key, so the normal skill precedes the extra skills and Favor
        // precedes Vignette; what is still equal keeps the order of adding, because OrderBy is
        // stable.
        return
        [
            .. voices.Select(voice => voice with { IsNumber = voices.Exists(other => other.Kind.Text == voice.Kind.Text && other.Index != voice.Index) })
                .OrderBy(voice => (voice.Kind.SortKey, voice.Type)),
        ];
    }

    static string Cue(charaParameter chara, object name) => $"VOICE_{chara.cid:D5}_{name}";

    static IEnumerable<CharaVoice> UnionVoices(charaParameter chara)
    {
        var ofOrders = chara.GetBossPatternList().Where(id => DataManager.bossparameter.getBossPattern(id)?.flag.Has(BOSS_PATTERN_FLAG.UNION_ORDER) == true)
            .SelectMany(SkillLook.StepsOf).Select(step => step.s_ability);
        // The character's own skill stands first and the last match wins, so a union skill found
        // in a union order replaces it. Without a match nothing is listed.
        var union = ofOrders.Prepend(chara.s_ability).Select(DataManager.skill.get).LastOrDefault(skill => skill?.ability == ABILITY_TYPE.SA_UnionSkill);
        // A text counts only when a colon splits it into exactly two parts, of which the first
        // names the cue.
        for (var i = 0; union is not null && i < UnionTexts; i++)
            if (union.GetStr(i + 1).Split(':') is [var name, _])
                yield return new(VoiceType.UnionSkill, i, Cue(chara, name));
    }

    static IEnumerable<CharaVoice> HeroicVoices(CardInfo card, charaParameter chara)
    {
        // Without a pattern, a heroic skill among the expansions still yields one locked entry;
        // with neither, the list is empty.
        var patterns = PauseCharaStatus.GetHeroicBossPattern(new int[3], card).ToArray();
        if (patterns.Length == 0 && chara.expansion?.Any(entry => entry.IsHeroicSkill()) == true)
            return [new(VoiceType.HeroicSkill, 0, "", $"{daHeroicSkill.HeroicSkillName}Lv1開放")];
        // Unknown patterns and voice id 0 drop out and repeated ids merge before the numbering, so
        // the indexes run from 0 without gaps.
        return patterns.Select(id => DataManager.bossparameter.getBossPattern(id)?.voiceId ?? 0).Where(voice => voice > 0).Distinct()
            .Select((voice, i) => new CharaVoice(VoiceType.HeroicSkill, i, Cue(chara, voice)));
    }

    static IEnumerable<CharaVoice> BelovedVoices(charaParameter chara)
    {
        var favorLv = DataManager.charaFavorLv.GetCharaFavorLv(chara.cid);
        // Without this data the three vignette cues are null, and the filter at the end drops
        // them.
        var home = chara.v_voice >= 1 ? DataManager.vignette.masterData?.GetVignetteMotionData(chara.vmotionid) : null;
        (VoiceType Type, int Index, string? Cue, int Level)[] voices =
        [
            (VoiceType.Favor, 0, chara.Beloved1Voice, 1),
            (VoiceType.Favor, 1, chara.Beloved2Voice, daCharaFavorLv.HEART_ICON_CHANGE_LEVEL_01),
            .. VignetteLevels.Select((level, i) => (VoiceType.Vignette, i, home?.GetHomeVoice(VignetteMotionData.HomeMotionType.Favor_01 + i, chara.cid), level)),
        ];
        // An empty cue means that there is no such voice, so it is left out. One whose level is
        // not reached stays in the list with its cue blanked, which is what locks it.
        return voices.Where(voice => !string.IsNullOrEmpty(voice.Cue))
            .Select(voice => new CharaVoice(voice.Type, voice.Index, favorLv >= voice.Level ? voice.Cue : "", $"親愛度Lv{voice.Level}開放"));
    }
}
