/*
 * Builds the text that explains an evolution card and shows it in a scrolling label beside a
 * weapon model. CreateWeaponEvoCardProfile makes the text from the master tables and is static, so
 * it serves without an instance. SetWeaponInfo stores the text, and SetWeaponModelActive lays it
 * out again from that field whenever the model appears or goes.
 */
namespace Veylorn;

/// <summary>What a weapon's card makes and who can take it, beside the turning weapon.</summary>
public sealed class WeaponEvolveInformation : Component
{
    const string Yellow = "[c][DDDD00]", Green = "[c][99FF00]", End = WkitFontColorTag.end, NobodyEquips = "無法進行裝備。";
    const int WithModelTextWidth = 300, NoModelTextWidth = 420;

    [Ui] Label _textLabel;
    [Ui] SceneObject _nullModel;
    [Ui] Picture _modelTexture;
    [Ui] ScrollView _scrollView;

    string _infoText = "";

    public static string CreateWeaponEvoCardProfile(weaponEvolve? evolve)
    {
        if (evolve is null)
        {
            DebugUtils.LogError("weaponEvolveがnull.");
            return "";
        }
        // Cards that nobody equips leave here, before the target weapon is looked up, so they need
        // no valid evol_dst.
        if (evolve.IsNobodyEquip())
            return evolve.IsAlchemyMaterial() ? $"{Yellow}武器鍊金用的素材道具。{End}\n\n{NobodyEquips}" : NobodyEquips;
        if (DataManager.weapon.get(evolve.evol_dst) is not { } weapon)
        {
            DebugUtils.LogError($"weaponParameter が見つかりません evolveId:{evolve.id}");
            return "";
        }
        // A kind outside the name table gives null, which prints as nothing.
        var (leastRank, kind) = (daWeapon.GetRankName(daWeapon.ConvertRank(evolve.rank_limit)), WeaponInfo._weaponTypeName.ElementAtOrDefault((int)weapon.type));
        string[] blocks =
        [
            $"{daWeapon.GetRankName(weapon.GetRank())}RANK武器\n「{weapon.name}」\n進行進化。",
            $"{Yellow}【進化條件】\n　　{leastRank}RANK以上　{kind}類型{End}",
            Condition("【角色條件】\n", evolve.HaveEquipRuleByChara(), evolve.usable, id => DataManager.chara.get(id)?.GetFullName(isFriend: false, " ")),
            Condition("【稀有度條件】\n", evolve.HaveEquipRuleByRarity(), evolve.req_rarities, rarity => $"★{rarity}"),
            Condition("【所屬條件】\n", evolve.HaveEquipRuleByHome(), evolve.req_homes, id => DataManager.home.find(id)?.name),
            Condition("【職業條件】\n", evolve.HaveEquipRuleByJob(), evolve.req_jobs, job => CharaInfo._jobTypeName.ElementAtOrDefault((int)job)),
        ];
        // Conditions that don't apply come back as empty strings and are dropped here, so they
        // leave no gap of blank lines.
        return string.Join("\n\n", blocks.Where(block => block != ""));
    }

    public void SetWeaponInfo(weaponEvolve? evolve)
    {
        _infoText = evolve is null ? "" : CreateWeaponEvoCardProfile(evolve);
        SetWeaponModelActive(true);
    }

    public void SetWeaponModelActive(bool active)
    {
        _nullModel.Active = active;
        // The text is wrapped for its width, so hiding the model (300 to 420) needs a new pass
        // over the stored text, and the scroll goes back to its start.
        StringUtil.SetReprocessedText(_textLabel, _infoText, active ? WithModelTextWidth : NoModelTextWidth);
        _scrollView.ResetPosition();
    }

    /// <summary>
    /// Null keeps the texture already shown.
    /// </summary>
    public void SetWeaponTexture(Texture? texture) => _modelTexture.Texture = texture ?? _modelTexture.Texture;

    /// <summary>
    /// When applies is true, values must not be null. IDs without a name are skipped, and if no
    /// name is left the heading goes too.
    /// </summary>
    static string Condition<T>(string heading, bool applies, T[]? values, Func<T, string?> nameOf) =>
        applies && values!.Select(nameOf).OfType<string>().ToArray() is [_, ..] names
            ? $"{Green}{heading}{string.Join('\n', names.Select(name => "　・" + name))}{End}"
            : "";
}
