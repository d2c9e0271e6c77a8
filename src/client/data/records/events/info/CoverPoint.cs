namespace Veylorn;

/// <summary>A kind of points, and the enemies that give them.</summary>
public sealed class CoverPoint
{
    public enum IconSize { Size_S, Size_M, Size_L, Max }

    public string name = "", icon = "";
    public int target_enemy_id, target_point_val;
    public int rare_target_enemy_id, rare_target_point_val;

    public string GetIcon(IconSize icon_size) => $"{icon}_{(int)icon_size + 1:D2}";
}
