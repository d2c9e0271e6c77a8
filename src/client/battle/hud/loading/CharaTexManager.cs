/*
 * Keeps a table of asset names by picture type and character, filled by LoadRequest and read by
 * the getters. LoadBattleCharaTexture walks the party and the helpers and passes their ids through
 * Need, which drops empty ids and repeats. An entry in _requested proves only the request, so a
 * getter can still return null and callers must cope with that. Show leaves the table as it is and
 * has the widget load for itself.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Asks for the characters' flat pictures, and hands them out by id once they have come.</summary>
public sealed class CharaTexManager : Component
{
    public enum TextureType { Face, Body, Icon, Sortie, WholeLong, Attack }

    /// <summary>One pose of a sortie sheet, as a picture widget takes it.</summary>
    public readonly record struct Pose(Texture Texture, Vector4 Uv);

    readonly record struct LoadCardInfo(int cid, int supportId = 0, CardInfo? hero = null);

    /// <summary>
    /// Indexed by TextureType, so the rows must keep the enum's order and number. Body and Attack
    /// share a folder and differ by name.
    /// </summary>
    static readonly (string Folder, Func<int, string> NameOf)[] Kinds =
    [
        ("Bundle/Trimmed_BustUp", CharacterFactory.GetCharaTextureNameFaceBustUp),
        ("Bundle/Trimmed_Whole", CharacterFactory.GetCharaTextureNameWhole),
        ("Bundle/Card_Icon", CharacterFactory.GetCharaTextureNameIcon),
        ("Bundle/Sortie", CharacterFactory.GetCharaTextureNameSortieAttack),
        ("Bundle/Trimmed_WholeLong", CharaPicture.WholeLong),
        ("Bundle/Trimmed_Whole", CharaPicture.Attacking),
    ];

    readonly Dictionary<(TextureType, int), string> _requested = [];

    public void LoadRequest(TextureType type, int cid)
    {
        // The cast turns a negative type into a huge number, so one test rejects both ends.
        if ((uint)type >= Kinds.Length)
            return;
        var (folder, nameOf) = Kinds[(int)type];
        // A battle can do without a picture.
        AssetBundleManager.Get().LoadRequest(typeof(Texture), folder, _requested[(type, cid)] = nameOf(cid), ignoreErr: true);
    }

    /// <summary>It was asked for; it need not have come.</summary>
    public bool HasTexture(TextureType type, int cid) => _requested.ContainsKey((type, cid));

    public Texture? GetTexture(TextureType type, int cid) =>
        _requested.TryGetValue((type, cid), out var name) ? AssetBundleManager.Get().GetObject<Texture>(name) : null;

    public Texture? GetFaceTexture(int cid) => GetTexture(TextureType.Face, cid);
    public Texture? GetBodyTexture(int cid) => GetTexture(TextureType.Body, cid);
    public Texture? GetIconTexture(int cid) => GetTexture(TextureType.Icon, cid);
    public bool hasBodyTexture(int cid) => HasTexture(TextureType.Body, cid);

    /// <summary>Puts a picture on a widget, now or when it has come, and asks for it if nobody has.</summary>
    public void Show(Picture widget, TextureType type, int cid)
    {
        var (folder, nameOf) = Kinds[(int)type];
        // Clears the widget if the picture is not there yet, so that an earlier character's does
        // not linger.
        widget.Texture = GetTexture(type, cid);
        // The widget takes the folder without its prefix: Bundle/Card_Icon becomes Card_Icon.
        widget.LoadTextureFromBundle(folder["Bundle/".Length..], nameOf(cid), Object);
    }

    /// <summary>The four quarters of the sheet, row by row from the lower left.</summary>
    public Pose[]? GetSortieCharaSpriteList(int cid)
    {
        // Offset and size are shares of the sheet: i = 1 gives (0.5, 0, 0.5, 0.5), i = 2 gives (0,
        // 0.5, 0.5, 0.5).
        if (GetTexture(TextureType.Sortie, cid) is { } sheet)
            return [.. Enumerable.Range(0, 4).Select(i => new Pose(sheet, new Vector4(i % 2, i / 2, 1, 1) / 2))];
        // Only a sheet that was asked for is reported; one never requested gives null in silence.
        if (_requested.TryGetValue((TextureType.Sortie, cid), out var name))
            DebugUtils.LogError("null でした. " + name);
        return null;
    }

    public void LoadExtraCharaFaceAndBody(int cid) => Need(cid, TextureType.Face, TextureType.Body);

    /// <summary>Everything that the coming battle may show.</summary>
    public void LoadBattleCharaTexture()
    {
        foreach (var (cid, supporter, hero) in PartyCards().Concat(HelperCards()))
        {
            Need(cid, TextureType.Face, TextureType.Body, TextureType.Icon, TextureType.Attack);
            Need(supporter, TextureType.Body, TextureType.Icon);
            var chara = DataManager.chara.get(cid);
            Need(chara?.buddyId ?? 0, TextureType.Icon);
            // Boss patterns name further bodies, so those of the character, the hero card and the
            // buddy are gathered; a missing character adds none.
            int[] patterns =
            [
                .. chara?.GetBossPatternList() ?? [], .. PauseCharaStatus.GetHeroicBossPattern(new int[3], hero),
                .. (chara is { buddyId: > 0 } ? DataManager.chara.get(chara.buddyId)?.GetBossPatternList() : null) ?? [],
            ];
            foreach (var pattern in patterns)
                Need(DataManager.bossparameter.getBossPattern(pattern)?.textureId ?? 0, TextureType.Body);
        }
    }

    /// <summary>
    /// An id of 0 or less means no character, which lets callers pass 0 for whatever is missing.
    /// </summary>
    void Need(int cid, params ReadOnlySpan<TextureType> types)
    {
        foreach (var type in types)
            if (cid > 0 && !HasTexture(type, cid))
                LoadRequest(type, cid);
    }

    static IEnumerable<LoadCardInfo> PartyCards()
    {
        var (player, index) = (DataManager.user.player, DataManager.battle.partyIdx);
        var form = DataManager.battle.lastMode switch
        {
            BattleMode.Tower => DataManager.tower.player?.GetPartyForm(index),
            BattleMode.Conquest => DataManager.conquest.GetPartyForm(index),
            _ => player?.GetPartyForm(index),
        };
        if (form is null)
            yield break;
        // The supporter number is an index among the player's cards, not a card id, so it is
        // looked up; 0 stands for none.
        foreach (var (card, supporter) in form.GetMembers())
            yield return new(card.ID, supporter > 0 ? player?.GetCardInfoByIndex(supporter)?.ID ?? 0 : 0);
        if (form.heroForm > 0 && daExpansion.GetCardInfo(form.heroForm) is { } hero)
            yield return new(hero.ID, hero: hero);
    }

    /// <summary>
    /// The first source that has anything wins: the quest's own party, the fixed helper, then the
    /// chosen helper. curFixHelper counts only when there is no last quest; a quest without a fixed
    /// helper goes straight to the chosen one.
    /// </summary>
    static IEnumerable<LoadCardInfo> HelperCards()
    {
        var quests = DataManager.quest;
        if (quests.lastPlayedQuest?.GetSpParty() is { } party)
            return party.Select(static member => new LoadCardInfo(member.cid, member.sup_cid));
        if ((quests.lastPlayedQuest is { } quest ? quests.GetFixedHelperData(quest.quest_id) : quests.curFixHelper) is { } guest)
            return [new(guest.cid, guest.sup_cid)];
        return DataManager.battle.selectedHelper is { card: { } card } helper ? [new(card.ID, helper.sup_cid)] : [];
    }
}
