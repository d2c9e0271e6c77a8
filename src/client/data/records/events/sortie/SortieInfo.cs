namespace Veylorn;

/// <summary>One period of the sortie mode.</summary>
public sealed class SortieInfo
{
    public enum SpType { Weapon = 1, Job = 2, Home = 3 }

    /// <summary>Characters of this weapon kind, job or home fight with the rate, in percent.</summary>
    public sealed class SpSetting
    {
        public SpType sp_type;
        public int sp_id, sp_rate;
    }

    public sealed class ThemeSetting
    {
        public int bg, enemy_texture;
        public string serif = "";
        public SpSetting[]? sp_list;
    }

    public int sortie_id, start_time, end_time;
    public int reward_cid;
    /// <summary>What the sortie's character says to a result and at the entry.</summary>
    public string serif_low = "", serif_normal = "", serif_high = "", serif_entry = "";
    public int stamina;
    public ThemeSetting[]? theme_list;

    public ThemeSetting? currentTheme => theme_list?.FirstOrDefault();
}
