namespace Veylorn;

public sealed partial class daGroupExpansion
{
    /// <summary>What the colour powers of one group of characters give.</summary>
    public sealed class SkillList
    {
        const string NoEffect = "沒有特殊效果。";

        [JsonKey("expansion")] Dictionary<string, object?>? Colours
        {
            set => expansion = value is null ? null : PerColour(value, Json.ToConvertArrayInt32);
        }

        [JsonKey("_id")] public int id;

        /// <summary>The character and its variants.</summary>
        public int[]? cid_list;

        /// <summary>A short name for each colour, in place of the usual one.</summary>
        public string[]? expansion_text;

        /// <summary>For each colour the skills of its levels, from level 1 on.</summary>
        public int[]?[]? expansion { get; private set; }

        public int[]? GetGroupExpansionMaxLvs() => expansion is null ? null : Array.ConvertAll(expansion, ids => ids?.Length ?? 0);
        public int GetGroupExpansionMaxLv(int type) => GetGroupExpansionIds(type)?.Length ?? 0;
        public int[]? GetGroupExpansionIds(int type) => expansion?.ElementAtOrDefault(type);

        public string GetGroupExpansionShortText(int type) =>
            expansion_text?.ElementAtOrDefault(type) ?? AbilityNames.ElementAtOrDefault(type) ?? "";

        public int GetGroupExpansionSkillId(int type, int lv) => GetGroupExpansionIds(type)?.ElementAtOrDefault(lv - 1) ?? 0;

        public string GetGroupExpansionSkillText(int type, int lv)
        {
            var id = GetGroupExpansionSkillId(type, lv);
            if (id == 0)
                return NoEffect;
            if (DataManager.skill.get(id) is { } skill)
                return skill.text.WithLineBreaks();
            DebugUtils.LogError($"列伝記述のskillparameterが設定されていません type={(AbilityType)type} skillId={id}");
            return NoEffect;
        }
    }
}
