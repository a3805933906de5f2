using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Physics;

/// All colliders of a world, sorted by place. The leaves of those that move are a little wider, so that small movements change nothing.
internal sealed class ColliderTree
{
    public const int None = -1;

    const float Margin = 0.5f;
    const int Deepest = 128, MostLean = 4;

    struct Node
    {
        public Bounds Bounds;
        public int Parent, Left, Right, Height;   // a free node's Parent is the next free one
        public Collider? Collider;

        public readonly bool IsLeaf => Left == None;
    }

    Node[] nodes = new Node[64];
    int count, free = None, root = None;

    /// Puts the collider in, or moves it. The box is that of its shape now.
    public void Place(Collider collider, Bounds bounds)
    {
        bool isNew = collider.Leaf == None; // most never move
        if (!isNew)
        {
            if (nodes[collider.Leaf].Bounds.Contains(bounds)) return;
            Detach(collider.Leaf);
        }
        else
        {
            collider.Leaf = Take();
        }
        nodes[collider.Leaf] = new() { Bounds = isNew ? bounds : bounds.Grown(Margin), Parent = None, Left = None, Right = None, Collider = collider };
        Attach(collider.Leaf);
    }

    public void Remove(Collider collider)
    {
        Detach(collider.Leaf);
        Release(collider.Leaf);
        collider.Leaf = None;
    }

    /// Adds every collider whose box touches an area.
    public void Find(in Bounds area, List<Collider> found)
    {
        if (root == None) return;
        Span<int> waiting = stackalloc int[Deepest];
        int waitingCount = 1;
        waiting[0] = root;
        while (waitingCount > 0)
        {
            ref var node = ref nodes[waiting[--waitingCount]];
            if (!node.Bounds.Touches(area)) continue;
            if (node.IsLeaf)
            {
                found.Add(node.Collider!);
                continue;
            }
            waiting[waitingCount++] = node.Right;
            waiting[waitingCount++] = node.Left;
        }
    }

    /// The first collider that a ray meets; the direction has length 1.
    public bool Ray(Vector3 from, Vector3 direction, float length, int mask, out Collider? first, out float distance, out Vector3 normal)
    {
        (first, distance, normal) = (null, length, default);
        if (root == None) return false;
        var inverse = Rays.Inverse(direction);
        Span<(int Node, float Distance)> waiting = stackalloc (int, float)[Deepest];
        int waitingCount = 1;
        waiting[0] = (root, 0);
        while (waitingCount > 0)
        {
            var (index, far) = waiting[--waitingCount];
            if (far > distance) continue;
            ref var node = ref nodes[index];
            if (!node.IsLeaf)
            {
                float left = Rays.Enter(nodes[node.Left].Bounds, from, inverse, distance);
                float right = Rays.Enter(nodes[node.Right].Bounds, from, inverse, distance);
                var (nearer, further) = left < right ? ((node.Left, left), (node.Right, right)) : ((node.Right, right), (node.Left, left));
                if (further.Item2 <= distance) waiting[waitingCount++] = further;
                if (nearer.Item2 <= distance) waiting[waitingCount++] = nearer;
            }
            else if (node.Collider!.IsSeenBy(mask) && node.Collider.Ray(from, direction, distance, out float near, out var side))
            {
                (first, distance, normal) = (node.Collider, near, side);
            }
        }
        return first is not null;
    }

    /// Sorts everything anew, halving by place again and again. Worth it when an arena has just come.
    public void Rebuild()
    {
        List<int> leaves = [];
        free = None;
        for (int i = count - 1; i >= 0; i--)
        {
            if (nodes[i].Collider is null) Release(i);
            else leaves.Add(i);
        }
        root = leaves.Count == 0 ? None : Join(CollectionsMarshal.AsSpan(leaves), None);
    }

    int Join(Span<int> leaves, int parent)
    {
        if (leaves.Length == 1)
        {
            nodes[leaves[0]].Parent = parent;
            return leaves[0];
        }
        var spread = Bounds.Empty;
        foreach (int leaf in leaves) spread = spread.With(nodes[leaf].Bounds.Centre);
        var size = spread.Size;
        int axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        leaves.Sort((a, b) => nodes[a].Bounds.Centre[axis].CompareTo(nodes[b].Bounds.Centre[axis]));

        int node = Take(), half = leaves.Length / 2;
        int left = Join(leaves[..half], node), right = Join(leaves[half..], node);
        nodes[node] = new() { Parent = parent, Left = left, Right = right };
        Measure(node);
        return node;
    }

    int Take()
    {
        if (free != None)
        {
            int node = free;
            free = nodes[node].Parent;
            return node;
        }
        if (count == nodes.Length) Array.Resize(ref nodes, count * 2);
        return count++;
    }

    void Release(int node)
    {
        nodes[node] = new() { Parent = free };
        free = node;
    }

    void Attach(int leaf)
    {
        if (root == None)
        {
            root = leaf;
            return;
        }
        int sibling = BestSibling(nodes[leaf].Bounds);
        int above = nodes[sibling].Parent;
        int parent = Take();
        nodes[parent] = new() { Parent = above, Left = sibling, Right = leaf };
        nodes[sibling].Parent = nodes[leaf].Parent = parent;
        Replace(above, sibling, parent);
        Refit(parent);
    }

    void Detach(int leaf)
    {
        if (leaf == root)
        {
            root = None;
            return;
        }
        int parent = nodes[leaf].Parent, above = nodes[parent].Parent;
        int sibling = nodes[parent].Left == leaf ? nodes[parent].Right : nodes[parent].Left;
        nodes[sibling].Parent = above;
        Replace(above, parent, sibling);
        Release(parent);
        Refit(above);
    }

    void Replace(int parent, int child, int by)
    {
        if (parent == None) root = by;
        else if (nodes[parent].Left == child) nodes[parent].Left = by;
        else nodes[parent].Right = by;
    }

    /// Where a new leaf makes the boxes grow least.
    int BestSibling(in Bounds bounds)
    {
        int node = root;
        while (!nodes[node].IsLeaf)
        {
            float grown = Area(nodes[node].Bounds.With(bounds));
            float here = 2 * grown, below = 2 * (grown - Area(nodes[node].Bounds));
            float left = below + CostBelow(nodes[node].Left, bounds), right = below + CostBelow(nodes[node].Right, bounds);
            if (here < left && here < right) break;
            node = left < right ? nodes[node].Left : nodes[node].Right;
        }
        return node;
    }

    float CostBelow(int node, in Bounds bounds)
    {
        float grown = Area(nodes[node].Bounds.With(bounds));
        return nodes[node].IsLeaf ? grown : grown - Area(nodes[node].Bounds);
    }

    static float Area(in Bounds bounds)
    {
        var size = bounds.Size;
        return size.X * size.Y + size.Y * size.Z + size.Z * size.X;
    }

    /// Brings the boxes above a change up to date. On the way it exchanges nodes where that makes boxes smaller, or the tree too lopsided.
    void Refit(int node)
    {
        while (node != None)
        {
            Improve(node, nodes[node].Left, nodes[node].Right);
            Improve(node, nodes[node].Right, nodes[node].Left);
            node = Balance(node);
            Measure(node);
            node = nodes[node].Parent;
        }
    }

    void Measure(int node)
    {
        ref var it = ref nodes[node];
        it.Bounds = nodes[it.Left].Bounds.With(nodes[it.Right].Bounds);
        it.Height = 1 + Math.Max(nodes[it.Left].Height, nodes[it.Right].Height);
    }

    /// Lets one of a child's children change places with the other child, when the one that stays and the newcomer lie closer together.
    void Improve(int node, int child, int other)
    {
        if (nodes[child].IsLeaf) return;
        int left = nodes[child].Left, right = nodes[child].Right;
        float withLeft = Area(nodes[left].Bounds.With(nodes[other].Bounds)), withRight = Area(nodes[right].Bounds.With(nodes[other].Bounds));
        if (MathF.Min(withLeft, withRight) >= Area(nodes[child].Bounds)) return;

        int leaving = withLeft < withRight ? right : left;
        Replace(node, other, leaving);
        Replace(child, leaving, other);
        (nodes[leaving].Parent, nodes[other].Parent) = (node, child);
        Measure(child);
    }

    /// Lifts a child that has grown far taller than the other, as many things in one place make it. The answer stands where the node stood.
    int Balance(int node)
    {
        int left = nodes[node].Left, right = nodes[node].Right;
        int lean = nodes[right].Height - nodes[left].Height;
        if (Math.Abs(lean) <= MostLean) return node;

        int up = lean > 0 ? right : left, tall = nodes[up].Left, low = nodes[up].Right;
        if (nodes[tall].Height < nodes[low].Height) (tall, low) = (low, tall);
        Replace(nodes[node].Parent, node, up);
        nodes[up].Parent = nodes[node].Parent;
        (nodes[up].Left, nodes[up].Right) = (node, tall);
        Replace(node, up, low);
        nodes[node].Parent = up;
        nodes[low].Parent = node;
        Measure(node);
        return up;
    }
}
