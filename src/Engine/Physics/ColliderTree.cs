namespace Ferrowind.Engine.Physics;

/// All colliders of a world, sorted by place. Each leaf is a little wider than its collider, so that small movements change nothing.
internal sealed class ColliderTree
{
    public const int None = -1;

    const float Margin = 0.5f;
    const int Deepest = 64;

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
        if (collider.Leaf != None)
        {
            if (nodes[collider.Leaf].Bounds.Contains(bounds)) return;
            Detach(collider.Leaf);
        }
        else
        {
            collider.Leaf = Take();
        }
        nodes[collider.Leaf] = new() { Bounds = bounds.Grown(Margin), Parent = None, Left = None, Right = None, Collider = collider };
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
        Span<int> waiting = stackalloc int[Deepest];
        int waitingCount = 1;
        waiting[0] = root;
        while (waitingCount > 0)
        {
            ref var node = ref nodes[waiting[--waitingCount]];
            if (!Rays.Meets(node.Bounds, from, inverse, distance)) continue;
            if (!node.IsLeaf)
            {
                // the nearer child last: it is looked at first and shortens the ray for the other
                bool rightIsNearer = Vector3.Dot(nodes[node.Right].Bounds.Centre - nodes[node.Left].Bounds.Centre, direction) < 0;
                waiting[waitingCount++] = rightIsNearer ? node.Left : node.Right;
                waiting[waitingCount++] = rightIsNearer ? node.Right : node.Left;
            }
            else if (node.Collider!.IsSeenBy(mask) && node.Collider.Ray(from, direction, distance, out float near, out var side))
            {
                (first, distance, normal) = (node.Collider, near, side);
            }
        }
        return first is not null;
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

    void Refit(int node)
    {
        while (node != None)
        {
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

    /// Lifts the taller child when the two differ by more than a level; the answer is the node that now stands in this place.
    int Balance(int node)
    {
        int left = nodes[node].Left, right = nodes[node].Right;
        int lean = nodes[right].Height - nodes[left].Height;
        if (Math.Abs(lean) <= 1) return node;

        int up = lean > 0 ? right : left;
        int tall = nodes[up].Left, low = nodes[up].Right;
        if (nodes[tall].Height < nodes[low].Height) (tall, low) = (low, tall);

        Replace(nodes[node].Parent, node, up);
        nodes[up].Parent = nodes[node].Parent;
        (nodes[up].Left, nodes[up].Right) = (node, tall);
        nodes[node].Parent = up;
        Replace(node, up, low);
        nodes[low].Parent = node;
        Measure(node);
        return up;
    }
}
