/*
 * Finds the menu object under a point and tells whether a given object can be pressed there. The
 * search walks the trees from the last sibling to the first and from children to parents, and ends
 * at the first hit. placeOf goes the other way, from one object up through its parents, and
 * isReachable joins both by asking find what lies at the object's own centre.
 */
using System.Numerics;

namespace engine;

/// <summary>Finds the uppermost object of the shown menus that takes a press.</summary>
internal static class HitTest
{
    /// <summary>Null when nothing of the menus is there, so that the press is meant for the scene.</summary>
    public static SceneObject? find(Vector2 pixels)
    {
        for (int index = Scene.roots.Count - 1; index >= 0; index--)
        {
            if (findBelow(Scene.roots[index], null, Place.root, pixels) is { } found)
            {
                return found;
            }
        }
        return null;
    }

    /// <summary>Where the object lies on the screen right now.</summary>
    public static Place placeOf(SceneObject node)
    {
        // The chain ends at the first parent without an area; the node itself must have one.
        Place above = node.parent is { area: not null } parent ? placeOf(parent) : Place.root;
        return above.below(node.parent?.area, node.area!);
    }

    /// <summary>Shown, and not covered by something else.</summary>
    public static bool isReachable(SceneObject node)
    {
        if (!node.activeInHierarchy)
        {
            return false;
        }
        Place place = placeOf(node);
        // Only the centre is tested. A hit on a descendant counts too, because the loop climbs
        // from it to the node.
        for (SceneObject? at = find(Vector2.Transform(place.size / 2, place.toScreen)); at != null; at = at.parent)
        {
            if (at == node)
            {
                return true;
            }
        }
        return false;
    }

    private static SceneObject? findBelow(SceneObject node, Area? parent, in Place above, Vector2 pixels)
    {
        if (!node.activeSelf || node.area is not { } area)
        {
            return null;
        }
        Place place = above.below(parent, area);
        bool isInside = place.contains(pixels);
        // Children that stick out of their parent can still be hit, but a scroll view cuts off
        // what lies outside it.
        if (!isInside && node.get<ScrollView>() != null)
        {
            return null;
        }
        for (int index = node.children.Count - 1; index >= 0; index--)
        {
            if (findBelow(node.children[index], area, place, pixels) is { } found)
            {
                return found;
            }
        }
        // A node that takes no presses lets the search go on to the siblings before it.
        return isInside && takesPresses(node) ? node : null;
    }

    public static bool takesPresses(SceneObject node)
    {
        foreach (Component component in node.componentSpan)
        {
            if (component.enabled && component is Button or Toggle or Slider or TextInput or ScrollView or ScrollBar or RichLabel
                || component is Image { enabled: true } image && image.isSolid)
            {
                return true;
            }
        }
        return false;
    }
}
